import { appCfg } from '../core/config'
import { all, draw, fieldValue, find, hide, showIf } from '../core/drawing'
import { backEndCan } from '../core/edition/back-end'
import { awaitEdition, awaitSettings, loadEdition } from '../core/edition/load'
import { isOn } from '../core/edition/settings'
import { returnToSignInEdition } from '../core/edition/switch'
import { openInBrowser, openUrl } from '../core/links/links'
import { deviceCode } from '../core/links/source'
import { countAsLeft, currentPage, type Page, whileOpen } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { setValue } from '../core/parts/forms'
import { picture } from '../core/parts/picture'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { isOnline, showFailure } from '../core/server/connection'
import { writeText } from '../core/texts/text'
import { on } from '../device/events'
import { phonePasswords } from '../device/phone-passwords'
import { checkBiometrics, forgetBiometrics } from './biometrics'
import { credentials } from './credentials'
import './login.css'
import markup from './login.html?raw'
import { choosesEventFirst } from './sign-in'
import { accountState } from './state'

export const login: Page = {
  id: 'login',
  withoutBars: true,
  markup,
  isPublic: true,
  isStart: true,
  // Back never leads signed-in people to the login page, because it would look like a sign-out.
  mayOpen: () => !appCfg.isSignedIn,
  beforeShow() {
    // The edition of the first login page, to which each sign-out returns.
    appCfg.original_app ||= appCfg.app_name
    // Clears the data of an unfinished registration, which include a password.
    Object.assign(PL, accountState.participant())
    returnToSignInEdition()
    loginPageBeforeShow()
    // Added again at the next visit, these listeners still count once.
    on('resume', completePage)
    on('online', completePage)
  },
  show() {
    // A sign-out resets the pages, but not the bars.
    PL.resetStaticMenuColors()
    PL.showTeam(false)
  },
}

/** Prepares the page, and completes it when the edition's settings and texts have loaded. */
export async function loginPageBeforeShow(): Promise<void> {
  const period = currentPeriod()
  // The card for trying out the AR camera; `loadEdition` shows it if the settings say so.
  hide('#unlockMyMonsterDiv')
  for (const title of all('.app-title')) title.textContent = appCfg.app_title
  fillForm()
  bindFields()
  updateLoginStrings()
  await loadEdition()
  draw('#unlockMyMonsterDiv .marker', picture(appCfg.ar_marker))
  updateLoginStrings()
  if (!period.aborted) await offerEvents()
}

/** Completes the page after a start without a network: `awaitEdition` loads the missing settings and texts. */
async function completePage(): Promise<void> {
  if (currentPage() !== 'login' || !isOnline()) return
  await awaitEdition()
  updateLoginStrings()
}

/** Offers the choice of an event, in editions that have it before the sign-in. */
async function offerEvents(): Promise<void> {
  showIf(choosesEventFirst(), '#login-event-list')
  if (!choosesEventFirst()) return
  if (await PL.loadRooms()) await PL.offerLoginEvents()
  else showFailure(offerEvents)
}

/** Resets the form to what the device remembers. */
function fillForm(): void {
  emptyForm('login')
  // The chosen event is in a button and a hidden field, which the reset of a form doesn't empty.
  for (const field of ['#eventId', '#login-select-event']) setValue(field)
  setReadable('password', false)
  setValue('#username', credentials.rememberedName())
  for (const [checkbox, owner] of checkboxes) tick(checkbox, owner() !== undefined)
  greyOutLogin()
}

/** The checkboxes of the form, and the names of those who have ticked them. */
const checkboxes = [
  ['#remember', credentials.rememberedName],
  ['#biometric_input', credentials.nameForBiometrics],
] as const

/** Ticks a checkbox for the app. `defaultChecked` tells that from a tick by the person who is signing in. */
function tick(checkbox: string, isTicked: boolean): void {
  const input = find<HTMLInputElement>(checkbox)
  if (input) input.checked = input.defaultChecked = isTicked
}

/** Ticks the checkboxes for the person who ticked them at an earlier sign-in, and unticks them for others. */
function leaveToOwner(username: string): void {
  for (const [checkbox, owner] of checkboxes) {
    const isOwner = owner() === username
    if (isOwner || find<HTMLInputElement>(checkbox)?.defaultChecked) tick(checkbox, isOwner)
  }
}

function bindFields(): void {
  const form = find('#loginForm')
  if (!form) return
  form.onchange = followChange
  // `fillEventField` sends an `input` event that doesn't bubble; `capture` catches it.
  form.addEventListener('input', greyOutLogin, { capture: true })
  // An iPhone offers its saved passwords at the first tap only, because people who decline them want to type.
  find('#username')?.addEventListener('click', offerPasswords, { once: true })
}

async function offerPasswords(): Promise<void> {
  // Checked at the tap, because the device isn't known yet when the form shows.
  if (appCfg.mobileOS !== 'ios') return
  countAsLeft()
  const entry = await whilePeriod(phonePasswords.ask())
  if (!entry) return
  // Otherwise the iPhone would ask whether to keep the sign-in that it has just given.
  credentials.noteKnownToPhone(entry)
  // While a field has the focus, a message about the sign-in would open beside the form, not over the page.
  find('#username')?.blur()
  setValue('#username', entry.username)
  setValue('#password', entry.password)
  leaveToOwner(entry.username)
  greyOutLogin()
  // Presses "Log In", so that another tap on it does nothing meanwhile.
  find('#submit')?.click()
}

/** Greys out "Log In" while fields are empty. It still reacts, and then says what is missing. */
export function greyOutLogin(): void {
  const needed = ['#username', '#password', ...(choosesEventFirst() ? ['#eventId'] : [])]
  const isFilled = needed.every(fieldValue)
  const isReady = isFilled || backEndCan('signInOnWebPage')
  find('#submit')?.classList.toggle('submit-disabled', !isReady)
}

function followChange(event: Event): void {
  const field = event.target as HTMLInputElement
  greyOutLogin()
  if (field.id === 'username') leaveToOwner(field.value.trim())
  if (field.id === 'remember' && field.checked) {
    PL.gaTrackEvent('mobile login', 'click', 'remember me checked')
  }
  if (field.id === 'biometric_input') {
    if (field.checked) PL.gaTrackEvent('mobile login', 'click', 'facial')
    else forgetBiometrics()
  }
}

/** Writes the texts that depend on settings, and offers what these allow. Also asks the device for biometrics. */
export function updateLoginStrings(): void {
  const name = { '<appname>': appCfg.app_title }
  writeText('#mobile_login_page_subtitle', 'mobile_login_page_subtitle', name)
  writeText('#login-register-link', registersInApp() ? 'login_register_now' : 'login_register')
  showIf(PL.participant_tracking_enabled, '#participant_tracking_card')
  greyOutLogin()
  checkBiometrics()
}

export function showOrHidePassword(field: string): void {
  setReadable(field, find<HTMLInputElement>(`#${field}`)?.type === 'password')
}

/** Shows the text of a password field, or hides it again. */
export function setReadable(field: string, isReadable: boolean): void {
  find(`#${field}`)?.setAttribute('type', isReadable ? 'text' : 'password')
  const [button, eye] = all(`#${field} + button, #${field} + button i`)
  if (!eye) return
  button.ariaPressed = String(isReadable)
  eye.className = isReadable ? 'icon-eye-off' : 'icon-eye'
}

const registersInApp = () => isOn(PL.frictionless_registration)

/** Opens the registration: in the app if the edition offers that, or on the charity's web site. */
export async function startRegistration(): Promise<void> {
  PL.gaTrackEvent('mobile login', 'click', 'register today')
  const isOpen = whileOpen()
  // The settings tell where people register.
  await awaitSettings()
  if (registersInApp()) {
    // `getDeviceLocation` opens the registration, which begins with the events near the device.
    const highAccuracy = true
    if ((await PL.loadRooms()) && isOpen()) await PL.getDeviceLocation(highAccuracy)
    return
  }

  if (!appCfg.urls.register) return showFailure(startRegistration)
  // The link tells the back end the kind of device.
  const link = appCfg.urls.register.replace(':sub_source', `pl${deviceCode()}Reg`)
  const inSafariView = isOn(PL.use_safari_view_controller_info)
  if (appCfg.mobileOS === 'ios' && inSafariView) await openUrl(link)
  else openInBrowser(link)
}
