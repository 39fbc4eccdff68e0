import { expect, test } from 'vitest'
import { entrance } from '../account/entrance'
import { core } from '../core'
import type { Room } from '../core/pl'
import { laterRooms } from './later-rooms'
import { shell } from './room'

const sources = Object.values(
  import.meta.glob<string>(['../**/*.{ts,html}', '!../**/*.test.ts'], {
    query: '?raw',
    import: 'default',
    eager: true,
  }),
)
const rooms: Room[] = [core, shell, entrance, ...laterRooms]

/** What the sources name in this way, without that which a room brings. */
function unknown(naming: RegExp, known: string[]): string[] {
  const named = sources.flatMap((source) => [...source.matchAll(naming)].map(([, name]) => name))
  expect(named.length).toBeGreaterThan(50)
  return named.filter((name) => !known.includes(name))
}

test('every control that names an action has one', () => {
  const actions = rooms.flatMap((room) => Object.keys(room.actions ?? {}))
  expect(unknown(/data-action="?(\w+)[\s">]/g, actions)).toEqual([])
})

test('every way leads to a page', () => {
  const pages = rooms.flatMap((room) => room.pages ?? []).map(({ id }) => id)
  const ways = /(?:changePage\(|changePage', |data-destination=|destination: )["']#([\w-]+)/g
  expect(unknown(ways, [...pages, 'logout'])).toEqual([])
})
