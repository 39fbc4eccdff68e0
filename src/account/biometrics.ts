import { appCfg } from '../core/config'
import { createOLMbox, displayMsg } from '../core/dialogs/dialogs'
import { draw, fieldValue, find, hide, show, showIf } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { firstPaint } from '../core/first-paint'
import { countAsLeft } from '../core/pages'
import { setValue } from '../core/parts/forms'
import { whilePeriod } from '../core/period'
import { unlessRunning } from '../core/server/one-step'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { plain, text } from '../core/texts/text'
import { type BiometricKind, biometrics } from '../device/biometrics'
import type { TextKey } from '../strings'
import { credentials } from './credentials'
import { signInWith } from './login-form'

const labels: Record<BiometricKind, { checkbox: TextKey; button: TextKey }> = {
  face: { checkbox: 'bio_login_face_id_checkbox', button: 'bio_login_face_id_submit' },
  finger: { checkbox: 'bio_login_touch_id_checkbox', button: 'bio_login_touch_id_submit' },
  biometric: { checkbox: 'bio_login_biometric_checkbox', button: 'bio_login_biometric_submit' },
}

const controls = '#biometric-login-box-fieldset, #bio_submit'
/** The error of a device that has biometrics, but doesn't let this app use them yet. */
const notPermittedYet = '-101'

/** Offers the device's kind of biometric sign-in; until the device answers, the kind of the last time. */
export async function checkBiometrics(): Promise<void> {
  offer(getLocalStorageObj('biometricKind'))
  // The login page shows before the device is asked, so that it doesn't wait for the answer.
  await firstPaint()
  const { kind, error } = await biometrics.availability()
  const known = kind ?? (error === notPermittedYet ? 'biometric' : undefined)
  setLocalStorageObj('biometricKind', known ?? '')
  offer(known)
}

function offer(kind?: BiometricKind): void {
  if (backEndCan('signInOnWebPage') || !kind || !(kind in labels)) return hide(controls)
  show('#biometric-login-box-fieldset')
  showIf(credentials.nameForBiometrics() !== undefined, '#bio_submit')
  draw('.biocheck', text(labels[kind].checkbox))
  draw('.bio-submit-text', text(labels[kind].button))
}

/** Runs after a tap on the biometric button. */
export async function biometricSignIn(): Promise<void> {
  // Only iPhones let their owner forbid an app the biometrics.
  if (appCfg.mobileOS === 'ios') {
    const answer = await whilePeriod(biometrics.availability())
    if (answer?.error === notPermittedYet) return askForPermission()
    if (!answer?.kind) return
  }
  // After `countAsLeft` the button reacts again, and a second tap would sign in a second time.
  await unlessRunning('sign-in by face', biometricLogin)
}

function askForPermission(): void {
  createOLMbox({
    title: text('bio_login_permission_title'),
    message: text('bio_login_permission_message'),
    buttons: [
      { text: text('bio_login_open_settings'), act: () => biometrics.openSettings() },
      { text: text('close_text') },
    ],
  })
}

async function biometricLogin(): Promise<void> {
  countAsLeft()
  const isRecognised = await whilePeriod(biometrics.prompt(plain('bio_login_biometric_submit')))
  if (isRecognised === undefined) return
  if (isRecognised) {
    const { username, password } = await credentials.forBiometrics()
    if (fieldValue('#username') !== username) {
      setValue('#username', username)
      // The login form unticks the checkboxes at a `change` if another person has ticked them.
      find('#username')?.dispatchEvent(new Event('change', { bubbles: true }))
    }
    await signInWith(password)
  } else {
    displayMsg(
      text('bio_login_error_message'),
      // "moblie" is a slip in the platform's name of the text, and has to stay.
      text('moblie_login_error_title'),
      text('close_text'),
    )
  }
}

export function forgetBiometrics(): void {
  credentials.forgetBiometrics()
  hide('#bio_submit')
}
