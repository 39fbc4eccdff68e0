import { HttpResponse, http, type RequestHandler, type WebSocketHandler } from 'msw'
import { type Edition, events } from './events'
import { originalOf } from './language'
import { demo } from './state'

/**
 * Values for `all`, for one edition, or for one event by its id; the more exact one counts. Settings load
 * once for each edition: those of an event count where it is the only one of its edition.
 */
type Values = Partial<Record<'all' | Edition | `${number}`, Record<string, string>>>

/** What a room brings to the demo platform. */
export type DemoRoom = {
  replies: (RequestHandler | WebSocketHandler)[]
  settings?: Values
  links?: Values
}

type ByPlace = Record<string, Record<string, string> | undefined>

/** A French edition has all that its original has, and its own on top. */
function valuesOf(edition: string, sets: (ByPlace | undefined)[]): Record<string, string> {
  const original = originalOf(edition)
  const event = demo.event.edition === original ? demo.event.id : ''
  const places = new Set(['all', original, edition, event])
  return Object.assign({}, ...[...places].flatMap((place) => sets.map((set) => set?.[place])))
}

const entry = (config?: string) => ({ hasConfig: config === undefined ? 0 : 1, config })

/** One reply for the settings and one for the links of all rooms. */
export function settingsReplies(rooms: DemoRoom[]): RequestHandler[] {
  const ofEvents = Object.fromEntries(events().map(({ id, settings }) => [id, settings ?? {}]))
  const settingsOf = (edition: unknown) =>
    valuesOf(String(edition), [ofEvents, ...rooms.map(({ settings }) => settings)])
  const linksOf = (edition: unknown) =>
    valuesOf(
      String(edition),
      rooms.map(({ links }) => links),
    )
  return [
    http.get('*/mobiles/:edition/getMultipleConfig/:set', ({ params }) => {
      const configs = Object.entries(settingsOf(params.edition))
      return HttpResponse.json({
        configs: Object.fromEntries(configs.map(([key, config]) => [key, entry(config)])),
      })
    }),
    http.get('*/mobiles/:edition/doesConfigExist/:key', ({ params }) =>
      HttpResponse.json(entry(settingsOf(params.edition)[String(params.key)])),
    ),
    http.get('*/mobiles/:edition/getUrls', ({ params }) => {
      const links = Object.entries(linksOf(params.edition))
      return HttpResponse.json({
        data: links.map(([name, content]) => ({ urls: { name, content } })),
      })
    }),
  ]
}
