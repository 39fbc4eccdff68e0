import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { all, draw, fieldValue, find, html } from '../core/drawing'
import { type Page, returnToPage, whileOpen } from '../core/pages'
import { bringBack } from '../core/parts/entry'
import { block, checkQuietly, rule, setBlocked, setValue } from '../core/parts/forms'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { showLoaderUntil } from '../core/server/loader'
import { reasonOf } from '../core/server/refusal'
import { address, fetchReply, isRefused, type ServerReply, succeeded } from '../core/server/request'
import { type Entry, save, tellAbout, toPlatform } from '../core/server/save'
import { getFormattedDate, localDate } from '../core/texts/dates'
import { text } from '../core/texts/text'
import { network } from '../device/network'
import { setReadable } from './login'
import registerInfoMarkup from './register-info.html?raw'
import registerLoginMarkup from './register-login.html?raw'
import { prepareForm, readForm, registrationForm } from './registration-form'
import { loginRequest, loginSubmit, showConnectionFailure } from './sign-in'

export type RegistrationEvent = {
  id: string
  name: string
  city: string
  state: string
  /** "2027-05-15 09:00:00" */
  event_date: string
}

/** The pages of a registration. Each is reset when it closes, because the next registration is for another person. */
export const registrationPages: Page[] = [
  { id: 'register-info', withoutBars: true, markup: registerInfoMarkup, isPublic: true },
  {
    id: 'register',
    withoutBars: true,
    markup: registrationForm({ isNew: true }),
    isPublic: true,
    beforeShow: () => prepareForm('register'),
    hide: () => endRegistration('register'),
  },
  {
    id: 'register-login',
    withoutBars: true,
    markup: registerLoginMarkup,
    isPublic: true,
    hide: () => endRegistration('register-login'),
  },
  {
    id: 'register-after-login',
    withoutBars: true,
    markup: registrationForm({ isNew: false }),
    isPublic: true,
    mayOpen: () => PL.register_username !== undefined,
    // Odd, but kept: this clears the relation to a patient that `loginToRegister` may have filled in.
    beforeShow: () => prepareForm('register-after-login'),
    hide() {
      endRegistration('register-after-login')
      rememberAccount(undefined)
    },
  },
]

function endRegistration(page: string): void {
  const form = find<HTMLFormElement>(`#${page} form`)
  // The old form stays blocked until its registration is answered, so the next person gets a copy, unblocked.
  form?.replaceWith(form.cloneNode(true))
  setBlocked(all(`#${page} [aria-busy]`), false)
  find<HTMLFormElement>(`#${page} form`)?.reset()
  setReadable(`${page}-password`, false)
}

/** Returns for example "Halifax, 05/15/2027", with the date in the edition's format. */
export const placeAndDay = ({ city, event_date }: RegistrationEvent): string =>
  `${city}, ${getFormattedDate(event_date)}`

/** Begins the registration for an event. */
export function registerSelectEvent(event: RegistrationEvent): void {
  PL.registerConnectVolunteer = false
  const nameAtLogin = `${event.name} - ${event.city}, ${event.state}`
  startWith(event.id, event.name, placeAndDay(event), nameAtLogin)
}

/** Begins a registration by a volunteer, for somebody who has come to the current event. */
export function registerVolunteer(): void {
  if (network.type === 'none') {
    return displayMsg(
      text('no_internet_connection_message'),
      text('no_internet_connection_title'),
      text('ok_text'),
    )
  }
  PL.registerConnectVolunteer = true
  // Otherwise the phone would fill in the volunteer's own details. A sign-out resets these pages.
  for (const field of all('[id^=register] [autocomplete]'))
    field.setAttribute('autocomplete', 'off')
  startWith(appCfg.event_esid, appCfg.event_name ?? '', localDate(PL.current_event_date))
}

function startWith(
  id: string | undefined,
  name: string,
  details: string,
  /** The event's name on the page where people sign in to an existing account. */
  nameAtLogin = name,
): void {
  PL.register_event_esid = id
  draw('.registration-event', html`<h2>${name}</h2><p>${details}</p>`)
  draw('#register-login h2', nameAtLogin)
  PL.changePage('#register-info')
}

export function backToEvents(): void {
  PL.changePage(PL.registerConnectVolunteer ? '#volunteer-event-day-options' : '#register-zip')
}

/** Registers a new participant, which also creates their account. */
export async function registerUser(): Promise<void> {
  const values = readForm('register')
  if (!values) return
  PL.gaTrackEvent('mobile login', 'click', 'register today')
  const { username, password } = values
  // The platform expects `ajax` here, but not in the registration of an existing account.
  const data = { ajax: 1, ...values }
  await register({ page: 'register', endpoint: 'createUserFrictionlessRegistration' }, data, {
    onAccepted: (event) => loginRegisteredUser(username, password, event),
    // Without an account the registration hasn't arrived. An existing account proves nothing, as it may be older.
    async hasArrived() {
      const account = await askForAccount(username, password)
      return isRefused(account) ? false : undefined
    },
  })
}

type AccountReply = ServerReply & {
  token?: string
  user_esid?: string
} & Record<string, unknown>

/** Checks the password of an existing account, then opens the form that confirms its details. */
export async function loginToRegister(): Promise<void> {
  PL.gaTrackEvent('mobile registration login', 'click', 'login')
  const field = (name: string) => `#register-login [name=${name}]`
  const username = fieldValue(field('username'))
  const password = fieldValue(field('password'))
  const isComplete = checkQuietly([
    rule(field('username'), !username, 'registration_login_form_username_validation'),
    rule(field('password'), !password, 'registration_login_form_password_validation'),
  ])
  if (!isComplete) return
  const isOpen = whileOpen()
  const unblock = block('#register-login form')
  const account = await showLoaderUntil(askForAccount(username, password)).finally(unblock)
  if (!isOpen()) return
  if (!account) return showConnectionFailure()
  if (!succeeded(account)) {
    return displayMsg(
      text('invalid_login_message'),
      text('invalid_login_title'),
      text('close_text'),
    )
  }
  rememberAccount({ ...account, username, password })
  // The selects need their options before they can take the account's values.
  prepareForm('register-after-login')
  fillConfirmation(account)
  PL.changePage('#register-after-login')
}

/** The account is known until the form that confirms its details closes. */
function rememberAccount(
  account: (AccountReply & { username: string; password: string }) | undefined,
): void {
  Object.assign(PL, {
    register_token: account?.token,
    register_user_esid: account?.user_esid,
    register_username: account?.username,
    register_password: account?.password,
  })
}

/** Checks name and password, and returns the account's details, without signing in. */
async function askForAccount(
  username: string,
  password: string,
): Promise<AccountReply | undefined> {
  const { reply } = await fetchReply<AccountReply>(address('loginOnly'), {
    type: 'POST',
    data: { username, password },
    dataType: 'json',
    silent: true,
  })
  return reply
}

function fillConfirmation(account: AccountReply): void {
  const page = '#register-after-login'
  for (const { name } of all(`${page} [name]`) as HTMLInputElement[]) {
    if (account[name]) setValue(`${page} [name=${name}]`, String(account[name]))
  }
}

/** Registers an existing account for the event. */
export async function finishLoginRegistration(): Promise<void> {
  const values = readForm('register-after-login')
  if (!values) return
  const data = { ...values, user_esid: PL.register_user_esid, token: PL.register_token }
  const { register_username = '', register_password = '' } = PL
  const endpoint = 'registerUserForEventFrictionlessRegistration'
  await register({ page: 'register-after-login', endpoint }, data, {
    onAccepted: (event) => loginRegisteredUser(register_username, register_password, event),
    // The app can't find out whether the registration has arrived, because the account existed before.
    hasArrived: async () => undefined,
  })
}

/** Sends a registration; `onAccepted` then signs the participant in, unless a volunteer has registered them. */
async function register(
  { page, endpoint }: { page: string; endpoint: string },
  values: Record<string, string | number | undefined>,
  { onAccepted, ...more }: { onAccepted(event?: string): void } & Pick<Entry, 'hasArrived'>,
): Promise<void> {
  const { registerConnectVolunteer: isVolunteer, register_event_esid: event_esid } = PL
  const name = `${values.first_name} ${values.last_name}`
  const form = find(`#${page} form`)
  const period = currentPeriod()
  const { outcome, isTaken, isHere } = await save({
    name,
    from: form,
    send: toPlatform(address(endpoint), {
      data: { ...values, event_esid, volunteer_user: isVolunteer },
      isTaken: succeeded,
    }),
    // Participants are told to try to log in, volunteers to look whether the entry is there.
    unanswered: isVolunteer ? undefined : 'register_user_unanswered',
    title: 'register_user_error_title',
    explain: (reply) => html`${text('register_user_error_message')} ${reasonOf(reply)}`,
    ...more,
  })
  // A volunteer who has left the page meanwhile finds an untaken form there again. The form for existing accounts
  // doesn't return, because the account is forgotten by then.
  const isKept = isVolunteer && page === 'register' && form?.dataset.entry === 'kept'
  if (isKept && !period.aborted && !form.isConnected) bringBack(form, page)
  // The list of participants gets the new one. Volunteers also look there after a missing answer.
  if (isVolunteer && (isTaken || outcome === 'unanswered')) PL.syncParticipants()
  if (!isTaken) return
  const goOn = () => !isVolunteer && isHere && onAccepted(event_esid)
  tellAbout(name, text('register_user_success_message'), {
    title: 'register_user_success_title',
    goOn,
  })
  if (isVolunteer && isHere) returnToPage('volunteer-event-day-options')
}

async function loginRegisteredUser(
  username: string,
  password: string,
  event?: string,
): Promise<void> {
  const request = loginRequest(username, password, event)
  // The login page opens first, so that people can retry there if the sign-in fails.
  PL.changePage('#login')
  await loginSubmit(request)
}
