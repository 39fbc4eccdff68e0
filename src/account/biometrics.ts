import { appCfg, platformUrl } from '../core/config'
import { closeModal, createOLMbox } from '../core/dialogs'
import { draw, fieldValue, find, hide, show, showIf } from '../core/drawing'
import { PL } from '../core/pl'
import { getLocalStorageObj, setLocalStorageObj } from '../core/store'
import { plain, text } from '../core/text'
import { type BiometricKind, biometrics } from '../platform/biometrics'
import { keyValueStore } from '../platform/key-value-store'
import { secureStore } from '../platform/secure-store'
import type { TextKey } from '../strings'
import { enableSubmitBtn } from './login'
import { type LoginRequest, signIn } from './sign-in'

const labels: Record<BiometricKind, { box: TextKey; button: TextKey }> = {
  face: { box: 'bio_login_face_id_checkbox', button: 'bio_login_face_id_submit' },
  finger: { box: 'bio_login_touch_id_checkbox', button: 'bio_login_touch_id_submit' },
  biometric: { box: 'bio_login_biometric_checkbox', button: 'bio_login_biometric_submit' },
}

const controls = '#biometric-login-box-fieldset, #bio_submit'
const notPermittedYet = '-101'

/** Offers the kind of biometric sign-in that the device knows. */
export async function checkBiometrics(): Promise<void> {
  if (isClassy()) return hide(controls)
  const isSetUp = Boolean(getLocalStorageObj('bioAuthUser'))
  const { kind, error } = await biometrics.availability()
  if (isClassy() || (!kind && error !== notPermittedYet)) return hide(controls)

  const box = find<HTMLInputElement>('#biometric_input')
  if (box && isSetUp) box.checked = true
  show('#biometric-login-box-fieldset')
  showIf(isSetUp, '#bio_submit')
  draw('.biocheck', text(labels[kind ?? 'biometric'].box))
  draw('.bio-submit-text', text(labels[kind ?? 'biometric'].button))
}

function isClassy(): boolean {
  return PL.api_classname?.config === 'ClassyClass'
}

/** A tap on the biometric button. */
export async function biometricSignIn(): Promise<void> {
  if (appCfg.mobileOS === 'ios') {
    if (!find<HTMLInputElement>('#biometric_input')?.checked) return
    const { kind, error } = await biometrics.availability()
    if (error === notPermittedYet) return askForPermission()
    if (!kind) return
  }
  await biometricLogin()
}

function askForPermission(): void {
  createOLMbox({
    title: text('bio_login_permission_title'),
    message: text('bio_login_permission_message'),
    buttons: [
      { text: text('bio_login_open_settings'), onclick: () => biometrics.openSettings() },
      { text: text('close_text'), onclick: closeModal },
    ],
  })
}

async function biometricLogin(): Promise<void> {
  if (await biometrics.prompt(plain('bio_login_biometric_submit'))) {
    fillCredentials(getLocalStorageObj('bioAuthUser'), await secureStore.get('bioAuth'))
    await signIn()
  } else {
    createOLMbox({
      title: text('moblie_login_error_title'),
      message: text('bio_login_error_message'),
      buttons: [{ text: text('close_text'), onclick: closeModal }],
    })
  }
}

/** After an accepted sign-in: the ticked box stores the credentials, the empty one removes them. */
export function saveBiometrics(request?: LoginRequest): void {
  if (find<HTMLInputElement>('#biometric_input')?.checked && request) {
    setLocalStorageObj('bioAuthUser', request.username)
    secureStore.set('bioAuth', request.password)
  } else forgetBiometrics()
}

export function forgetBiometrics(): void {
  keyValueStore.remove('bioAuthUser')
  secureStore.remove('bioAuth')
  hide('#bio_submit')
}

export function keychainDomain(): string {
  return new URL(platformUrl('')).hostname
}

/**
 * On iOS a tap on the user name brings back the latest accepted sign-in. After a sign-out it only
 * fills the fields: the next person must be able to type a name.
 */
export async function checkIosKeychain(): Promise<void> {
  if (appCfg.mobileOS !== 'ios' || !PL.allow_ios_keychain) return
  PL.allow_ios_keychain = false
  const saved = await secureStore.get(keychainDomain())
  PL.allow_ios_keychain = true
  if (!saved) return
  const [username, password] = JSON.parse(saved)
  if (![username, ''].includes(fieldValue('#username'))) return
  fillCredentials(username, password)
  if (!getLocalStorageObj('logoutFunctionCalled')) await signIn()
}

function fillCredentials(username = '', password = ''): void {
  const fields = { '#username': username, '#password': password }
  for (const [field, value] of Object.entries(fields)) {
    const input = find<HTMLInputElement>(field)
    if (input) input.value = String(value)
  }
  enableSubmitBtn()
}
