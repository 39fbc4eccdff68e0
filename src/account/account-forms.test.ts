import { delay, HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { simulate } from '../../demo/device/simulate'
import { appears, click, hears, open, opens, press, signedIn, textIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { appCfg } from '../core/config'
import { closeModal } from '../core/dialogs/dialogs'
import { all, find, isShown } from '../core/drawing'
import { currentPage } from '../core/pages'
import { PL, resetEvent } from '../core/pl'
import { credentials } from './credentials'
import { getPushNotificationTypes } from './push-notifications'

const requests = recordRequests()
/** Harbour Walk, the event of `signedIn`, which is also the nearest to register for. */
const harbourWalk = '2701'
/** Returns the message under a field with a problem. */
const problemOf = (field: string) =>
  document.querySelector(field)?.closest('label')?.querySelector('.problem')?.textContent
const value = (selector: string) => document.querySelector<HTMLInputElement>(selector)?.value

/** Returns the selector of a field of the contact info; `addressField` is the same for the address. */
const info = (name: string) => `#mobile_my_personal_info_${name}_textarea`
const addressField = (name: string) => `#mobile_my_address_${name}`

beforeEach(async () => {
  await open('login')
  resetEvent()
  signedIn()
  requests.sent.length = 0
})
afterEach(() => {
  closeModal()
  simulate.network('wifi')
  appCfg.mobileOS = 'html5'
  PL.mobile_login_email_address = false
  PL.registerConnectVolunteer = false
})

async function openFilled(page: string, field: string): Promise<void> {
  await open(page)
  await vi.waitUntil(() => isShown(`#${page} form`) && value(field))
}

test('what people type stays, even if they have returned to the app twice before', async () => {
  await openFilled('my-personal-info', info('first_name'))
  find(info('first_name'))?.focus()
  const answers = [delay(50), delay(200)]
  worker.use(
    http.get('*/getUserInfo', async () => {
      await answers.shift()
      return HttpResponse.json({ first_name: 'Ana' })
    }),
  )
  simulate.resume()
  simulate.resume()
  const isBlocked = () => find('#my-personal-info form')?.inert
  expect(isBlocked()).toBe(true)
  await vi.waitUntil(() => !isBlocked())
  expect(document.activeElement).toBe(find(info('first_name')))
  type(info('first_name'), 'Ana-Maria')
  await delay(300)
  expect(value(info('first_name'))).toBe('Ana-Maria')
})

/** Returns the title, the message and the joined button labels of the open dialog. */
const refusal = () => ['title', 'message', 'buttons'].map((part) => textIn(`.modal__${part}`))

test.each([
  ['last_name', '', 'First Name, Last Name, and Email are required.', 'Close'],
  ['first_name', 'Ana_1!', 'The specified name is not valid.', 'OK'],
  ['email', 'ana@example.o', 'The specified email is not valid.', 'OK'],
  // Only numbers of North America are valid.
  ['phone', '+49 902 555 0143', 'The specified phone number is not valid.', 'OK'],
])('contact info with the %s "%s" is not sent', async (name, wrong, message, button) => {
  await openFilled('my-personal-info', info('first_name'))
  type(info(name), wrong)
  click('#mobile_my_personal_info_save_button')
  expect(refusal()).toEqual(['Invalid Data', message, button])
  click('.modal .btn')
  expect(problemOf(info(name))).toBe(message)
  expect(document.activeElement).toBe(document.querySelector(info(name)))
  expect(requests.to('updateUserInfo')).toHaveLength(0)
})

test('open contact info loads again when people return to the app, unless they have begun to edit it', async () => {
  const platformHas = (email: string) =>
    worker.use(http.get('*/getUserInfo', () => HttpResponse.json({ first_name: 'Ana', email })))
  await openFilled('my-personal-info', info('first_name'))
  find(info('first_name'))?.focus()
  platformHas('new@example.org')
  simulate.resume()
  expect(isShown('#my-personal-info form')).toBe(true)
  await vi.waitUntil(() => value(info('email')) === 'new@example.org')
  expect(document.activeElement).toBe(find(info('first_name')))
  type(info('first_name'), 'Ana-Maria')
  simulate.resume()
  await delay(50)
  expect(value(info('first_name'))).toBe('Ana-Maria')
})

test('a form whose request hangs loads at the next return to the app', async () => {
  await openFilled('my-personal-info', info('first_name'))
  worker.use(http.get('*/getUserInfo', () => delay('infinite'), { once: true }))
  simulate.resume()
  await delay(50)
  simulate.resume()
  await vi.waitUntil(() => !find('#my-personal-info form')?.inert)
})

test('a chosen state stays when people return to the app', async () => {
  await openFilled('my-address', addressField('zip_textarea'))
  const state = find(addressField('state_select')) as HTMLSelectElement
  state.value = 'ME'
  state.dispatchEvent(new Event('input', { bubbles: true }))
  simulate.resume()
  await delay(300)
  expect(state.value).toBe('ME')
})

test('saved contact info leads to a confirmation, and its phone number loses the country code', async () => {
  const record = { first_name: 'Ana', last_name: 'Torres', email: 'ana@example.org' }
  const mobile_phone = '+1 (902) 555-0143'
  worker.use(http.get('*/getUserInfo', () => HttpResponse.json({ ...record, mobile_phone })))
  await openFilled('my-personal-info', info('first_name'))
  type(info('first_name'), 'Ana-Maria')
  click('#mobile_my_personal_info_save_button')
  // The form is blocked, because later changes would not be saved.
  expect(find('#my-personal-info form')?.inert).toBe(true)
  await opens('my-save-success')
  const { first_name, phone } = requests.to('updateUserInfo')[0].form
  expect([first_name, phone]).toEqual(['Ana-Maria', '(902) 555-0143'])
  expect(textIn('#my-save-success')).toContain('Your personal info has been updated.')
  await hears('Your personal info has been updated.')
  expect(textIn('.user_first_last_name')).toBe('Ana-Maria Torres')
})

test.each([
  ['as the phone fills it in', '15145550134', '5145550134'],
  ['from the contacts', '\u202d+1 (902) 555\u20110134\u202c', '(902) 555-0134'],
  ['with non-breaking spaces', '902\u00a0555\u00a00134', '902 555 0134'],
])('a phone number %s is taken, and shows as it is sent', async (_, filled, sent) => {
  await openFilled('my-personal-info', info('first_name'))
  type(info('phone'), filled)
  expect(value(info('phone'))).toBe(sent)
  click('#mobile_my_personal_info_save_button')
  await opens('my-save-success')
  expect(requests.to('updateUserInfo')[0].form.phone).toBe(sent)
})

test('the end of a session is announced, and the next sign-in shows the platform’s record again', async () => {
  await openFilled('my-personal-info', info('first_name'))
  worker.use(http.post('*/updateUserInfo', () => HttpResponse.json({ expiredToken: true })))
  type(info('first_name'), 'Half written')
  click('#mobile_my_personal_info_save_button')
  await appears('.session-box')
  expect(value(info('first_name'))).toBe('Half written')
  PL.logout()
  await opens('login')
  signedIn()
  await openFilled('my-personal-info', info('first_name'))
  expect(value(info('first_name'))).toMatch('Ana')
})

test('of several problems the dialog names a text that is too long first', async () => {
  await openFilled('my-address', addressField('zip_textarea'))
  type(addressField('street_1_textarea'), 'Main Street 🏠')
  type(addressField('city_textarea'), 'x'.repeat(65))
  click('#mobile_my_address_save_button')
  expect(refusal()).toEqual(['Invalid Data', 'City can only be 64 characters long.', 'Close'])
  expect(problemOf(addressField('street_1_textarea'))).toBe('The specified street is not valid.')
})

test.each([
  ['zip_textarea', '', 'The Zip is required.'],
  // A Canadian postal code needs capital letters.
  ['zip_textarea', 'b3h 1a1', 'The specified zip is not valid.'],
  ['zip_textarea', '1'.repeat(41), 'Zip can only be 40 characters long.'],
  ['street_1_textarea', 'Main Street 🏠', 'The specified street is not valid.'],
])('an address with the %s "%s" is not sent', async (name, wrong, message) => {
  await openFilled('my-address', addressField('zip_textarea'))
  type(addressField(name), wrong)
  click('#mobile_my_address_save_button')
  expect(problemOf(addressField(name))).toBe(message)
  expect(requests.to('updateUserAddressInfo')).toHaveLength(0)
  type(addressField(name), 'B')
  expect(problemOf(addressField(name))).toBeUndefined()
})

test('the confirmation of a slow save shows on the page that people have opened meanwhile', async () => {
  const slow = () => delay(500).then(() => HttpResponse.json({ updateStatus: 'success' }))
  worker.use(http.post('*/updateUserInfo', slow))
  await openFilled('my-personal-info', info('first_name'))
  click('#mobile_my_personal_info_save_button')
  await open('my-account')
  await appears('.modal')
  expect(textIn('.modal__message')).toBe('Your personal info has been updated.')
  expect(currentPage()).toBe('my-account')
  closeModal()
})

test('names and places of all languages are saved', async () => {
  const saved = () => HttpResponse.json({ updateStatus: 'success' })
  worker.use(http.post('*/updateUserInfo', saved), http.post('*/updateUserAddressInfo', saved))
  await openFilled('my-personal-info', info('first_name'))
  type(info('first_name'), 'Hélène')
  type(info('last_name'), 'Нгуен-Đặng')
  click('#mobile_my_personal_info_save_button')
  await opens('my-save-success')
  await openFilled('my-address', addressField('zip_textarea'))
  const changed = { street1: '12½ rue Saint-Édouard', city: 'Montréal' }
  type(addressField('street_1_textarea'), changed.street1)
  type(addressField('city_textarea'), changed.city)
  click('#mobile_my_address_save_button')
  await opens('my-save-success')
  expect(requests.to('updateUserInfo')[0].form.first_name).toBe('Hélène')
  expect(requests.to('updateUserAddressInfo')[0].form).toMatchObject(changed)
})

test('a stored state or country that the lists lack is kept, and the lines of a street stay apart', async () => {
  const address = { zip: '75001', state: 'IDF', country: 'Lao People’s Republic' }
  const street1 = 'Pier 4\r\nUnit 2'
  worker.use(
    http.get('*/getUserInfo', () => HttpResponse.json({ address: { ...address, street1 } })),
    http.post('*/updateUserAddressInfo', () => HttpResponse.json({ updateStatus: 'success' })),
  )
  await openFilled('my-address', addressField('zip_textarea'))
  click('#mobile_my_address_save_button')
  await opens('my-save-success')
  const [{ form }] = requests.to('updateUserAddressInfo')
  expect(form).toMatchObject({ ...address, street1: 'Pier 4 Unit 2' })
})

test.each([
  ['did not arrive', () => HttpResponse.error()],
  ['was refused', () => HttpResponse.json({ success: false })],
  ['failed', () => HttpResponse.json({ status: 'failed' })],
])('an address that %s has no form to save, but can be loaded again', async (_, reply) => {
  worker.use(http.get('*/getUserInfo', reply, { once: true }))
  const page = await open('my-address')
  const retry = (await appears('#my-address .record-notice .btn')) as HTMLElement
  expect(isShown('#my-address form')).toBe(false)
  retry.click()
  await vi.waitUntil(() => value(addressField('street_1_textarea')))
  expect(isShown('#my-address form')).toBe(true)
  expect(page.querySelector('.record-notice .btn')).toBeNull()
})

test('a late record can’t overwrite what was typed', async () => {
  const late = Promise.withResolvers<Response>()
  worker.use(http.get('*/getUserInfo', () => late.promise, { once: true }))
  await open('my-personal-info')
  expect(isShown('#my-personal-info form')).toBe(false)
  await open('my-account')
  await openFilled('my-personal-info', info('first_name'))
  type(info('first_name'), 'Ana-Maria')
  late.resolve(HttpResponse.json({ first_name: 'Too late' }))
  await delay(50)
  expect(value(info('first_name'))).toBe('Ana-Maria')
})

const pushRow = '#my_account_push_notifications_row'

test('without a network, the push notifications say so and can be asked for again', async () => {
  simulate.network('none')
  await open('my-account')
  expect(isShown(pushRow)).toBe(true)
  const retry = (await appears('#push_notifications_list .btn')) as HTMLElement
  simulate.network('wifi')
  retry.click()
  await appears('.push_notifications_toggle')
})

test('an event without push notifications has no row for them, nor on the next visit', async () => {
  worker.use(http.get('*/getPushNotificationTypes', () => HttpResponse.json([])))
  await open('my-account')
  await vi.waitUntil(() => !isShown(pushRow))
  await open('my-save-success')
  await open('my-account')
  expect(isShown(pushRow)).toBe(false)
})

test('a switch that was just changed is not put back by an older answer', async () => {
  await open('my-account')
  const toggle = (await appears('.push_notifications_toggle')) as HTMLInputElement
  const wasOn = toggle.checked
  const late = Promise.withResolvers<Response>()
  worker.use(http.get('*/getPushNotificationTypes', () => late.promise))
  getPushNotificationTypes()
  worker.use(http.post('*/savePushNotification', () => HttpResponse.json({})))
  toggle.click()
  late.resolve(
    HttpResponse.json([{ id: '1', type: 'News', description: '', enabled: wasOn ? '1' : '0' }]),
  )
  await vi.waitUntil(() => !toggle.inert)
  expect(document.querySelector<HTMLInputElement>('.push_notifications_toggle')?.checked).toBe(
    !wasOn,
  )
})

test.each([
  ['unanswered', () => HttpResponse.error()],
  ['refused', () => HttpResponse.json({ success: false })],
])('a switch is saved at once, and goes back when its save is %s', async (_, reply) => {
  await open('my-account')
  const toggle = (await appears('.push_notifications_toggle')) as HTMLInputElement
  await open('push-notifications')
  toggle.click()
  const isOn = toggle.checked
  await vi.waitUntil(() => !toggle.inert)
  expect(requests.to('savePushNotification')[0].form).toEqual({
    // The demo's id of the first switch
    push_notification_id: '1',
    enabled: isOn ? '1' : '0',
  })
  worker.use(http.post('*/savePushNotification', reply))
  toggle.click()
  await appears('.modal')
  // The last button closes the dialog without a retry.
  click('.modal .btn:last-child')
  await vi.waitUntil(() => !toggle.inert)
  expect(toggle.checked).toBe(isOn)
})

test('a switch that is redrawn while it is saved shows the latest choice', async () => {
  await open('my-account')
  await appears('.push_notifications_toggle')
  const [first, second] = document.querySelectorAll<HTMLInputElement>('.push_notifications_toggle')
  const { notificationId: id } = second.dataset
  const answer = Promise.withResolvers<void>()
  const save = '*/savePushNotification'
  worker.use(http.post(save, () => HttpResponse.json({ success: false }), { once: true }))
  first.click()
  await vi.waitUntil(() => requests.to('savePushNotification').length === 1)
  // Once `answer` resolves, the demo takes the second switch.
  worker.use(http.post(save, () => answer.promise, { once: true }))
  const isOn = !second.checked
  second.click()
  // The first switch is refused, so the list is loaded and drawn again while the second is being saved.
  await vi.waitUntil(() => !second.isConnected)
  // After the save the list is loaded once more, because the pressed switch is no longer on the page.
  const types = [{ id, type: 'Event news', description: '', enabled: isOn ? '1' : '0' }]
  worker.use(http.get('*/getPushNotificationTypes', () => HttpResponse.json(types)))
  answer.resolve()
  await vi.waitUntil(
    () =>
      find<HTMLInputElement>(`.push_notifications_toggle[data-notification-id="${id}"]`)
        ?.checked === isOn,
  )
})

test('a switch whose event ends while it is saved loads nothing more', async () => {
  await open('my-account')
  const toggle = (await appears('.push_notifications_toggle')) as HTMLInputElement
  worker.use(http.post('*/savePushNotification', () => delay('infinite')))
  toggle.click()
  await vi.waitUntil(() => requests.to('savePushNotification').length === 1)
  requests.sent.length = 0
  resetEvent()
  await vi.waitUntil(() => !toggle.inert)
  await delay(100)
  expect(requests.to('getPushNotificationTypes')).toEqual([])
})

test('a service is disconnected once that is confirmed', async () => {
  PL.motion_garmin_connected = true
  await open('my-account')
  click('#my_account_disconnect_garmin_row')
  expect(textIn('.modal__title')).toBe('Disconnect Garmin')
  expect(requests.to('disconnectGarmin')).toHaveLength(0)
  click('.modal .btn')
  await vi.waitUntil(() => requests.to('disconnectGarmin').length === 1)
})

test('the reward centre opens at the address that is made for each visit', async () => {
  const opened = vi.spyOn(window, 'open').mockReturnValue(null)
  PL.sunrove_reward_center_link_info = { hasConfig: 1, config: 'true' }
  worker.use(
    // By this word the platform says that the app has to ask for the address after the tap.
    http.get('*/SRRewardsCenterLink', () => HttpResponse.text('REWARDSCENTERURL')),
    http.get('*/SRRewardsCenterLinkAfterClick', () => HttpResponse.text('https://rewards.test/1')),
  )
  await open('my-account')
  click('#my_account_reward_center_row')
  await vi.waitFor(() => expect(opened.mock.lastCall?.[0]).toBe('https://rewards.test/1'))
})

/** Opens the registration for the nearest event. */
async function findEvent(): Promise<void> {
  signedIn({ isSignedIn: false })
  simulate.position({ latitude: 44.6, longitude: -63.6 })
  await vi.waitUntil(() => textIn('#login-register-link') === 'Register Now')
  click('#login-register-link')
  await opens('register-zip')
  expect(textIn('#registration_featured_event_details h2')).toBe('Harbour Walk')
  click('#registration_featured_event_details .btn')
  await opens('register-info')
}

/** Fills all fields with the same text, including those for the user name and password. */
function fillRegistration(words: string, page = 'register'): void {
  for (const field of document.querySelectorAll<HTMLInputElement>(`#${page} form [name]`)) {
    field.value = { country: 'Canada', state: 'NS' }[field.name] ?? words
  }
}

test('a registration signs the new person in, and keeps the biometric sign-in of the former one', async () => {
  const kim = { username: 'kim', password: 'kim' }
  credentials.saveBiometrics(kim)
  await findEvent()
  appCfg.mobileOS = 'ios'
  // `open` would count people as signed in.
  location.hash = 'register'
  await opens('register')
  type('#register [name=city]', 'Halifax')
  click('#register form .btn')
  expect(problemOf('#register [name=zip]')).toBe('Please enter the required field.')
  expect(problemOf('#register [name=city]')).toBeUndefined()
  expect(refusal()).toEqual(['Error', 'Please enter the required field.', 'Try again'])
  closeModal()
  await vi.waitUntil(() => !document.querySelector('#register form .btn')?.ariaBusy)
  fillRegistration('newcomer')
  click('#register form .btn')
  await appears('.modal')
  expect(requests.to('createUserFrictionlessRegistration')[0].form).toMatchObject({
    event_esid: harbourWalk,
    state: 'NS',
    // This edition doesn't ask whether people are patients or their relatives.
    patient_or_family: 'N/A',
    volunteer_user: 'false',
  })
  click('.modal__close')
  // After the sign-in people choose one of their events.
  await appears('.modal .choices')
  expect(requests.to('login')[0].form).toMatchObject({
    username: 'newcomer',
    korvoEventID: harbourWalk,
  })
  expect(await credentials.forBiometrics()).toEqual(kim)
  // An iPhone offers to save the new sign-in among its passwords.
  expect(simulate.handedOver.at(-1)).toMatchObject({ kind: 'password', username: 'newcomer' })
})

test('if people sign in by e-mail address, a registration needs one as the user name', async () => {
  await findEvent()
  PL.mobile_login_email_address = true
  await open('register')
  fillRegistration('newcomer')
  click('#register form .btn')
  expect(problemOf('#register [name=username]')).toBe('Please enter a valid email address')
  closeModal()
  const sent = () => requests.to('createUserFrictionlessRegistration')
  expect(sent()).toHaveLength(0)
  type('#register [name=username]', 'anna@berg.example')
  await vi.waitUntil(() => !find('#register form .btn')?.ariaBusy)
  click('#register form .btn')
  await vi.waitUntil(() => sent().length > 0)
})

test('a form that was left is empty for the next person', async () => {
  await open('register-login')
  click('#registration_login_form_submit')
  expect(problemOf('#register-login [name=username]')).toBe('Username is required')
  expect(find('.modal')).toBeUndefined()
  type('#register-login [name=password]', 'secret')
  click('#register-login .password button')
  expect(find('#register-login [name=password]')?.getAttribute('type')).toBe('text')
  await open('register-info')
  const page = await open('register-login')
  expect(value('#register-login [name=password]')).toBe('')
  expect(find('#register-login [name=password]')?.getAttribute('type')).toBe('password')
  expect(page.querySelector('.problem')).toBeNull()
})

/** Signs in to an existing account during a registration. */
async function openConfirmation(): Promise<void> {
  await open('register-login')
  for (const name of ['username', 'password']) type(`#register-login [name=${name}]`, 'demo')
  click('#registration_login_form_submit')
  await opens('register-after-login')
}

test.each([
  ['register', 'createUserFrictionlessRegistration', () => open('register')],
  ['register-after-login', 'registerUserForEventFrictionlessRegistration', openConfirmation],
])(
  'a refused registration that was left is gone for the next person: %s',
  async (page, call, begin) => {
    worker.use(http.post(`*/${call}`, () => HttpResponse.json({ success: false })))
    await begin()
    const street = value(`#${page} [name=street1]`)
    fillRegistration('newcomer', page)
    click(`#${page} form .btn`)
    await open('register-info')
    await appears('.modal')
    closeModal()
    await begin()
    expect(value(`#${page} [name=street1]`)).toBe(street)
  },
)

test('the form with the details of an account can’t be reopened by the browser’s forward button', async () => {
  await openConfirmation()
  simulate.back()
  await opens('register-login')
  history.forward()
  await delay(300)
  expect(currentPage()).toBe('register-login')
})

test('the next registration can begin while one is sent, and a refusal names its person', async () => {
  const answer = Promise.withResolvers<void>()
  const register = '*/createUserFrictionlessRegistration'
  const refuse = async () => {
    await answer.promise
    return HttpResponse.json({ success: false })
  }
  worker.use(http.post(register, refuse))
  await open('register')
  fillRegistration('Ann')
  click('#register form .btn')
  await open('register-info')
  await open('register')
  expect(find('#register form')?.inert).toBe(false)
  fillRegistration('Bob')
  answer.resolve()
  await appears('.modal')
  expect(refusal()[1]).toContain('Ann Ann')
  expect(value('#register [name=street1]')).toBe('Bob')
})

/** Opens the form as a volunteer does, who registers people that have come to the event ("walk-ups"). */
function openForWalkUp(): Promise<HTMLElement> {
  PL.registerConnectVolunteer = true
  return open('register')
}

test('walk-up registrations that got lost after their volunteer had gone on come back, one by one', async () => {
  const lost = Promise.withResolvers<void>()
  worker.use(
    http.post('*/createUserFrictionlessRegistration', () => lost.promise.then(HttpResponse.error)),
  )
  await openForWalkUp()
  fillRegistration('Ann')
  click('#register form .btn')
  await open('register-info')
  await open('register')
  fillRegistration('Bob')
  lost.resolve()
  await appears('.question')
  const message = 'Ann Ann This is not saved yet. Please make sure you can connect'
  expect(refusal()[1]).toContain(message)
  // The usual hint that the entry "stays here" would be wrong, as the form is Bob's by now.
  expect(refusal()[1]).not.toContain('stays here')
  press('Close')
  expect(value('#register [name=street1]')).toBe('Bob')
  // Bob's registration gets lost as well.
  click('#register form .btn')
  await open('register-info')
  await appears('.question')
  press('Close')
  // Each visit of the form brings back one registration; the third finds it empty.
  for (const next of ['Ann', 'Bob', '']) {
    await open('register-info')
    await open('register')
    expect(value('#register [name=street1]')).toBe(next)
  }
})

test('a walk-up registration that met an ended session after its volunteer had gone on comes back', async () => {
  const answer = Promise.withResolvers<void>()
  const expired = { success: false, status: 'failed', expiredToken: true }
  worker.use(
    http.post('*/createUserFrictionlessRegistration', () =>
      answer.promise.then(() => HttpResponse.json(expired)),
    ),
  )
  await openForWalkUp()
  fillRegistration('Ann')
  click('#register form .btn')
  await open('register-info')
  answer.resolve()
  await appears('.session-box')
  closeModal()
  await open('register')
  expect(value('#register [name=street1]')).toBe('Ann')
})

test('a volunteer who is told to look for a walk-up finds them in the list', async () => {
  PL.volunteer_checkin_status = { volunteer_user: 1 }
  const walkUp = { name: 'demo demo', user_esid: '7', event_esid: harbourWalk, checked_in: '0' }
  worker.use(
    http.post('*/createUserFrictionlessRegistration', () => HttpResponse.error()),
    http.get('*/getAdminCheckinParticipants', () =>
      HttpResponse.json({ success: true, data: [walkUp] }),
    ),
  )
  await openForWalkUp()
  // The app can't tell whether this registration has arrived, because "demo" already has an account.
  fillRegistration('demo')
  click('#register form .btn')
  await open('register-info')
  await appears('.modal')
  expect(refusal()[1]).toContain('may have arrived')
  closeModal()
  await open('admin-checkin')
  await vi.waitUntil(() => textIn('#admin-checkin tbody').includes('demo demo'))
  await open('register')
  expect(value('#register [name=street1]')).toBe('')
})

test.each([
  ['an account from before', 'demo', 'try to log in', 'OK'],
  ['no account', 'nobody', 'not saved yet', 'RetryClose'],
])(
  'a registration without an answer, for %s, is never called successful',
  async (_, name, message, ways) => {
    worker.use(http.post('*/createUserFrictionlessRegistration', () => HttpResponse.error()))
    await open('register')
    fillRegistration(name)
    click('#register form .btn')
    await appears('.modal')
    const [title, told, buttons] = refusal()
    expect([title, buttons]).toEqual(['Connection Unavailable', ways])
    expect(told).toContain(message)
    expect(value('#register [name=password]')).toBe(name)
  },
)

test('a volunteer registers a person with an account, even after a lost answer, and signs nobody in', async () => {
  PL.volunteer_checkin_status = { volunteer_user: 1 }
  await open('my-account')
  await open('volunteer-event-day-options')
  click('#volunteer_event_day_register_participant')
  await opens('register-info')
  await openConfirmation()
  // The account "demo" is Ana Torres's.
  expect(value('#register-after-login [name=last_name]')).toBe('Torres')
  const register = '*/registerUserForEventFrictionlessRegistration'
  worker.use(
    http.post(register, () => HttpResponse.error(), { once: true }),
    http.post(register, () => HttpResponse.json({ success: 1 })),
  )
  click('#register-after-login form .btn')
  await appears('.modal')
  expect(refusal()[1]).toContain('may have arrived')
  closeModal()
  click('#register-after-login form .btn')
  await opens('volunteer-event-day-options')
  expect(requests.to('registerUserForEventFrictionlessRegistration')[0].form.volunteer_user).toBe(
    'true',
  )
  click('.modal .btn')
  expect(requests.to('login')).toHaveLength(0)
  // The back button skips the emptied forms.
  simulate.back()
  await opens('my-account')
})

test('phones don’t correct user names, passwords and the names in searches', () => {
  const fields = all(
    '[name=username], [name=password], #admin_checkin_search_field, #teamSearchTexbox',
  ) as HTMLInputElement[]
  // A user name and a password on each of three pages, and two searches.
  expect(fields).toHaveLength(8)
  for (const { autocorrect, spellcheck, autocapitalize, type } of fields) {
    expect([autocorrect, spellcheck]).toEqual([false, false])
    if (type !== 'search') expect(autocapitalize).toBe('none')
  }
})

test('a phone fills in the details of its owner, except when a volunteer registers somebody else', async () => {
  const filled = () =>
    [...document.querySelectorAll('#register input, #register-login input')].filter(
      (field) => !['off', null].includes(field.getAttribute('autocomplete')),
    ).length
  expect(filled()).toBeGreaterThan(5)
  PL.volunteer_checkin_status = { volunteer_user: 1 }
  await open('volunteer-event-day-options')
  click('#volunteer_event_day_register_participant')
  await opens('register-info')
  expect(filled()).toBe(0)
  resetEvent()
  expect(filled()).toBeGreaterThan(5)
})

test('a search that finds nothing says so, and the other searches remain', async () => {
  await findEvent()
  await open('register-zip')
  let asked = ''
  worker.use(
    http.get('*/getEventsByDistance', ({ request }) => {
      asked = new URL(request.url).search
    }),
  )
  const field = expect.element(find('#registration_zip_search') as HTMLElement)
  await field.toHaveAccessibleName('Find an event in a different zip code')
  type('#registration_zip_search', '00000')
  click('#register-zip form .btn')
  await vi.waitUntil(() => textIn('#registration_zip_no_events').startsWith('No events were found'))
  expect(asked).toMatch(/^\?zip_code=00000&/)
  // Most calls have this parameter, but the platform doesn't take it here.
  expect(asked).not.toContain('dataAjax')
  click('#find_all_events_button')
  // The demo has three events to register for.
  await vi.waitUntil(() => document.querySelectorAll('#registration_events button').length === 3)
})

test('a search without an answer doesn’t claim that there are no events', async () => {
  await findEvent()
  await open('register-zip')
  worker.use(http.get('*/getEventsByDistance', () => HttpResponse.error()))
  type('#registration_zip_search', 'B3H 1A1')
  click('#register-zip form .btn')
  await vi.waitUntil(() => isShown('#registration_zip_no_events'))
  expect(textIn('#registration_zip_no_events')).toContain('We are unable to retrieve')
  // The field is emptied for the next search, but gets this one back to try it again.
  await vi.waitUntil(() => value('#registration_zip_search') === 'B3H 1A1')
})
