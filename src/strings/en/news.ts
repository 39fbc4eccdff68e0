/**
 * Words for the age of a news item, with units in the singular and without their number.
 */
export const news = {
  no_updates: 'There are no updates for your event right now.',
  ago_text: 'ago',
  month_text: 'month',
  day_text: 'day',
  hour_text: 'hour',
  minute_text: 'minute',
}
