/** Texts that are looked up by the number or id under which they stand. */
const lookedUp = ['challenges', 'esid_emails', 'esid_phone']

/** With numbers for names it is a list whose first rows were taken out; an empty record is an empty list. */
const isList = (name: string, record: object) =>
  Object.entries(record).every(
    ([key, value]) => /^\d+$/.test(key) && !(lookedUp.includes(name) && typeof value === 'string'),
  )

/** So arrives a dash that was read in the wrong encoding, in the names of events. */
const misreadDash = '\u00e2\u20ac\u201c'
/** Other texts stay as they came: the platform looks up by them what we ask for. */
const eventNames = ['name', 'display_name', 'event_name']

/** What is missing may come as `null`, and a list as a record: whoever reads a reply meets neither. */
function asExpected(name: string, value: unknown): unknown {
  if (value === null) return undefined
  if (name === 'hasConfig') return Number(value)
  if (typeof value === 'string')
    return eventNames.includes(name) ? value.replaceAll(misreadDash, '-') : value
  // A setting is a text, also where it holds a number, a switch or a list.
  if (name === 'config') return JSON.stringify(value)
  if (typeof value !== 'object') return value
  if (!Array.isArray(value)) return isList(name, value) ? Object.values(value) : value
  // Texts keep their places, by which one list belongs to another: names to pictures.
  const holdsTexts = value.some((one) => one !== undefined && typeof one !== 'object')
  return holdsTexts ? value : value.filter(Boolean)
}

/** Nothing where the body can't be read or holds no value. */
export const parseReply = (body: string): unknown => parse(body, asExpected)

export function parse(body: string, read?: typeof asExpected): unknown {
  try {
    return JSON.parse(body, read)
  } catch {
    return undefined
  }
}
