import type { calendar as english } from '../en/calendar'

export const calendar: typeof english = {
  date_format: ':day :month :year',
  location: { US: 'fr_US', CA: 'fr_CA' },
}
