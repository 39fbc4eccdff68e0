import type { calendar as english } from '../en/calendar'

export const calendar: typeof english = {
  months: [
    'janvier',
    'février',
    'mars',
    'avril',
    'mai',
    'juin',
    'juillet',
    'août',
    'septembre',
    'octobre',
    'novembre',
    'décembre',
  ],
  date_format: ':day :month :year',
  location: { US: 'fr_US', CA: 'fr_CA' },
}
