export const calendar = {
  months: [
    'January',
    'February',
    'March',
    'April',
    'May',
    'June',
    'July',
    'August',
    'September',
    'October',
    'November',
    'December',
  ],
  date_format: ':month :day, :year',
  /** The language of help pages and links, by country. */
  location: { US: 'en_US', CA: 'en_CA' },
}
