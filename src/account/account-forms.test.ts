import { HttpResponse, http } from 'msw'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { appears, click, open, opens, shownText, signedIn, type } from '../../tests/open'
import { recordRequests } from '../../tests/requests'
import { closeModal } from '../core/dialogs'
import { simulate } from '../platform/simulate'

const requests = recordRequests()
const value = (selector: string) => document.querySelector<HTMLInputElement>(selector)?.value

const info = (name: string) => `#mobile_my_personal_info_${name}_textarea`
const place = (name: string) => `#mobile_my_address_${name}`

beforeEach(async () => {
  await open('login')
  signedIn()
  requests.sent.length = 0
})
afterEach(closeModal)

async function openFilled(page: string, field: string): Promise<void> {
  await open(page)
  await vi.waitUntil(() => value(field))
}

test.each([
  ['last_name', '', 'First Name, Last Name, and Email are required.'],
  ['first_name', 'Ana_1!', 'The specified name is not valid.'],
  ['email', 'ana@example.o', 'The specified email is not valid.'],
  ['phone', '+1 902 555 0143', 'The specified phone number is not valid.'],
])('contact info with the %s "%s" is not sent', async (name, wrong, message) => {
  await openFilled('my-personal-info', info('first_name'))
  type(info(name), wrong)
  click('#mobile_my_personal_info_save_button')
  expect(shownText('.modal__message')).toBe(message)
  expect(requests.to('updateUserInfo')).toHaveLength(0)
})

test('saved contact info leads to its confirmation', async () => {
  await openFilled('my-personal-info', info('first_name'))
  type(info('first_name'), 'Ana-Maria')
  click('#mobile_my_personal_info_save_button')
  await opens('my-save-success')
  expect(requests.to('updateUserInfo')[0].form.first_name).toBe('Ana-Maria')
  expect(shownText('#my-save-success')).toContain('Your personal info has been updated.')
})

test.each([
  ['zip_textarea', '', 'The Zip is required.'],
  ['zip_textarea', 'b3h 1a1', 'The specified zip is not valid.'],
  ['zip_textarea', '1'.repeat(41), 'Zip can only be 40 characters long.'],
  ['street_1_textarea', 'Hafenstraße 1', 'The specified street is not valid.'],
])('an address with the %s "%s" is not sent', async (name, wrong, message) => {
  await openFilled('my-address', place('zip_textarea'))
  type(place(name), wrong)
  click('#mobile_my_address_save_button')
  expect(shownText('.modal__message')).toBe(message)
  expect(requests.to('updateUserAddressInfo')).toHaveLength(0)
})

test('a stored state or country that the lists lack is kept', async () => {
  const address = { zip: '75001', state: 'IDF', country: 'Lao People’s Republic' }
  worker.use(
    http.get('*/getUserInfo', () => HttpResponse.json({ first_name: 'Ana', address })),
    http.post('*/updateUserAddressInfo', () => HttpResponse.json({ updateStatus: 'success' })),
  )
  await openFilled('my-address', place('zip_textarea'))
  click('#mobile_my_address_save_button')
  await opens('my-save-success')
  expect(requests.to('updateUserAddressInfo')[0].form).toMatchObject(address)
})

test('an address that did not load can’t be saved with gaps', async () => {
  await openFilled('my-address', place('zip_textarea'))
  worker.use(http.get('*/getUserInfo', () => HttpResponse.error()))
  await open('my-save-success')
  await open('my-address')
  await appears('.modal')
  closeModal()
  click('#mobile_my_address_save_button')
  expect(shownText('.modal__message')).toBe('The Zip is required.')
})

test('a switch whose save failed goes back', async () => {
  await open('my-account')
  const toggle = (await appears('.push_notifications_toggle')) as HTMLInputElement
  await open('push-notifications')
  toggle.click()
  await vi.waitUntil(() => !toggle.disabled)
  expect(requests.to('savePushNotification')[0].form).toEqual({
    push_notification_id: '1',
    enabled: '0',
  })
  worker.use(http.post('*/savePushNotification', () => HttpResponse.error()))
  toggle.click()
  await appears('.modal')
  await vi.waitUntil(() => !toggle.disabled)
  expect(toggle.checked).toBe(false)
})

async function findEvent(): Promise<void> {
  simulate.position({ latitude: 44.6, longitude: -63.6 })
  await vi.waitUntil(() => shownText('#login-register-link') === 'Register Now')
  click('#login-register-link')
  await opens('register-zip')
  expect(shownText('#registration_featured_event_details h2')).toBe('Harbour Walk')
  click('#registration_featured_event_details .btn')
  await opens('register-info')
}

test('somebody new registers and is signed in', async () => {
  await findEvent()
  await open('register')
  click('#register form .btn')
  expect(shownText('.modal__message')).toBe('Please enter the required field.')
  closeModal()
  await vi.waitUntil(() => !document.querySelector('#register form .btn')?.ariaBusy)
  for (const field of document.querySelectorAll<HTMLInputElement>('#register form [name]')) {
    const choice = { country: 'Canada', state: 'NS' }[field.name]
    if (field.name !== 'patient_or_family') field.value = choice ?? 'newcomer'
  }
  click('#register form .btn')
  await appears('.modal')
  expect(requests.to('createUserFrictionlessRegistration')[0].form).toMatchObject({
    event_esid: '2701',
    state: 'NS',
    patient_or_family: 'N/A',
    volunteer_user: 'false',
  })
  click('.modal .btn')
  await appears('.choices')
  expect(requests.to('login')[0].form).toMatchObject({
    username: 'newcomer',
    korvoEventID: '2701',
  })
})

test('a form that was left is empty for the next person', async () => {
  await open('register-login')
  click('#registration_login_form_submit')
  type('#register-login [name=password]', 'secret')
  await open('register-info')
  const page = await open('register-login')
  expect(value('#register-login [name=password]')).toBe('')
  expect(page.querySelector('.checked')).toBeNull()
})

test('a volunteer registers somebody with an account, and signs nobody in', async () => {
  await open('volunteer-event-day-options')
  click('#volunteer_event_day_register_participant')
  await opens('register-info')
  await open('register-login')
  type('#register-login [name=username]', 'demo')
  type('#register-login [name=password]', 'demo')
  click('#registration_login_form_submit')
  await opens('register-after-login')
  expect(value('#register-after-login [name=last_name]')).toBe('Torres')
  click('#register-after-login form .btn')
  await opens('volunteer-event-day-options')
  expect(requests.to('registerUserForEventFrictionlessRegistration')[0].form.volunteer_user).toBe(
    'true',
  )
  click('.modal .btn')
  expect(requests.to('login')).toHaveLength(0)
})

test('a search that finds nothing says so, and the other searches remain', async () => {
  await findEvent()
  await open('register-zip')
  type('#registration_zip_search', '00000')
  click('#register-zip form .btn')
  await vi.waitUntil(() =>
    shownText('#registration_zip_no_events').startsWith('No events were found'),
  )
  click('#find_all_events_button')
  await vi.waitUntil(() => document.querySelectorAll('#registration_events button').length === 3)
})
