/** Fields with a record of texts by number or id. `challenges` can also be a list, which then holds objects. */
const textRecords = ['challenges', 'esid_emails', 'esid_phone']

/**
 * Whether a record is really a list: a list whose first rows were removed arrives as a record by number. An empty
 * record counts as a list, too; its fields are missing either way.
 */
const isList = (name: string, record: object) =>
  Object.entries(record).every(
    ([key, value]) =>
      /^\d+$/.test(key) && !(textRecords.includes(name) && typeof value === 'string'),
  )

/** A dash in the wrong encoding, which some names of events contain. */
const misreadDash = '\u00e2\u20ac\u201c'
/** Only these fields are corrected; the platform finds things by other texts, which must stay as they are. */
const eventNames = ['name', 'display_name', 'event_name']

/** Corrects a value of a reply: `null` becomes undefined, and a record that is really a list an array. */
function asExpected(name: string, value: unknown): unknown {
  if (value === null) return undefined
  // Says by 1 or 0 whether the platform has a setting, sometimes as text.
  if (name === 'hasConfig') return Number(value)
  if (typeof value === 'string')
    return eventNames.includes(name) ? value.replaceAll(misreadDash, '-') : value
  // Settings are always texts, even if the platform sends a number, a boolean or a list.
  if (name === 'config') return JSON.stringify(value)
  if (typeof value !== 'object') return value
  if (!Array.isArray(value)) return isList(name, value) ? Object.values(value) : value
  // Lists of texts keep their gaps, because some belong together by index, such as names and pictures.
  const holdsTexts = value.some((one) => one !== undefined && typeof one !== 'object')
  return holdsTexts ? value : value.filter(Boolean)
}

/** Parses a reply; undefined if it isn't JSON or is `null`. */
export const parseReply = (body: string): unknown => parse(body, asExpected)

export function parse(body: string, read?: typeof asExpected): unknown {
  try {
    return JSON.parse(body, read)
  } catch {
    return undefined
  }
}
