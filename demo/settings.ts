import { HttpResponse, http, type RequestHandler, type WebSocketHandler } from 'msw'
import { type Edition, events } from './events'
import { originalOf } from './language'
import { demo } from './state'

/**
 * Values for `all`, for an edition, or for an event by its id; the most specific one applies. Settings load once
 * for each edition, so an event's own only work if no other event has the same edition.
 */
type Values = Partial<Record<'all' | Edition | `${number}`, Record<string, string>>>

/** The replies, settings and links of a room. */
export type DemoRoom = {
  replies: (RequestHandler | WebSocketHandler)[]
  settings?: Values
  links?: Values
}

type ByPlace = Record<string, Record<string, string> | undefined>

/** Returns the values of an edition. A French edition also has those of its English one. */
function valuesOf(edition: string, sets: (ByPlace | undefined)[]): Record<string, string> {
  const original = originalOf(edition)
  const event = demo.event.edition === original ? demo.event.id : ''
  const places = new Set(['all', original, edition, event])
  return Object.assign({}, ...[...places].flatMap((place) => sets.map((set) => set?.[place])))
}

const entry = (config?: string) => ({ hasConfig: config === undefined ? 0 : 1, config })

/** Returns the replies with the settings and links of all rooms. */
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
