import { expect, test } from 'vitest'
import { open, signedIn, type } from '../../../tests/open'
import { closeModal } from '../dialogs/dialogs'
import { fieldValue } from '../drawing'
import { resetSession } from '../pl'
import { keepDrafts, restoreDrafts, takeAsGiven } from './drafts'
import { setValue } from './forms'

const donor = '#mobile_general_cash_donation_first_name_textarea'

async function visit(user_esid: string): Promise<string> {
  await open('home')
  signedIn({ user_esid })
  await open('general-cash-donation')
  return fieldValue(donor)
}

test('what was half written when the session ended waits for its writer alone, once', async () => {
  await visit('1')
  type(donor, 'Mia')
  resetSession()
  closeModal()
  expect(await visit('2')).toBe('')
  expect(await visit('1')).toBe('Mia')
  expect(await visit('1')).toBe('')
})

test('a password is not kept with the rest of its form', () => {
  signedIn()
  const show = () => {
    document.body.innerHTML =
      '<form data-draft="x"><input id="a"><input id="b" type="password"></form>'
  }
  show()
  for (const field of ['#a', '#b']) type(field, 'Mia')
  keepDrafts()
  show()
  restoreDrafts('form')
  expect(['#a', '#b'].map(fieldValue)).toEqual(['Mia', ''])
})

test('only what its writer has changed comes back: the rest may be newer', () => {
  signedIn()
  const show = (street: string, country: string) => {
    const choices = ['CA', 'BE', 'FR'].map((one) => `<option>${one}</option>`).join('')
    document.body.innerHTML = `<form data-draft="y"><input id="street"><input id="city">
      <select id="state">${choices}</select><select id="country">${choices}</select></form>`
    setValue('#street', street)
    setValue('#country', country)
    takeAsGiven('form')
  }
  show('1 Quay', 'BE')
  type('#city', 'Truro')
  setValue('#state', 'FR')
  keepDrafts()
  show('2 Quay', 'FR')
  restoreDrafts('form')
  const fields = ['#street', '#city', '#state', '#country']
  expect(fields.map(fieldValue)).toEqual(['2 Quay', 'Truro', 'FR', 'FR'])
})
