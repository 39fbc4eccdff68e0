export const calendar = {
  date_format: ':month :day, :year',
  /** The language of help pages and links, by country. */
  location: { US: 'en_US', CA: 'en_CA' },
}
