import { expect, test } from 'vitest'
import { entrance } from '../account/entrance'
import { core } from '../core'
import { iconNames } from '../core/icon-names'
import type { Room } from '../core/pl'
import { en } from '../strings/en'
import { laterRooms } from './later-rooms'
import { shell } from './room'

const rooms: Room[] = [core, shell, entrance, ...laterRooms]
const pages = rooms.flatMap((room) => room.pages ?? [])
const cards = rooms.flatMap((room) => Object.values(room.cards ?? {}))

/** The markup of all pages and cards, and the code that draws everything else. */
const sources = [
  ...[...pages, ...cards].map(({ markup }) => markup),
  ...Object.values(
    // `../device` names pages of the phone's settings, not of the app.
    import.meta.glob<string>(['../**/*.ts', '!../**/*.test.ts', '!../device/**'], {
      query: '?raw',
      import: 'default',
      eager: true,
    }),
  ),
]

test.each([
  [
    'action',
    /data-action="?(\w+)[\s">]/g,
    rooms.flatMap((room) => Object.keys(room.actions ?? {})),
  ],
  [
    'page',
    // For example changePage('#home'), href="#home", data-args='["#home"]' or page: 'home'
    /(?:changePage\(|changePage', |href=|data-args='\[(?="#)|destination: |\spage: )["']#?([\w-]+)["']/g,
    pages.map(({ id }) => id),
  ],
  ['icon', /(?:<i\b[^>]*?[ ="]|')icon-([\w-]+)/g, iconNames],
  ['text', /(?:langId|langBare|langLabel)="(\w+)"/g, Object.keys(en)],
])('every %s that a control names exists', (_, naming, known) => {
  const named = sources.flatMap((source) => [...source.matchAll(naming)].map(([, name]) => name))
  expect(named.length).toBeGreaterThan(50)
  expect(named.filter((name) => !known.some((one) => one === name))).toEqual([])
})

const files = Object.entries(
  import.meta.glob<Record<string, Room>>('../*/{index,entrance,room}.ts', { eager: true }),
)

// Of two entries with the same name, the second would replace the first without an error.
test.each<[string, (room: Room) => object | undefined]>([
  ['action', ({ actions }) => actions],
  ['card', ({ cards }) => cards],
  [
    'field or operation',
    ({ state, operations }) =>
      Object.assign({}, state?.app?.(), state?.participant?.(), state?.event?.(), operations),
  ],
])('no %s comes from two rooms', (_, brought) => {
  const broughtBy: Record<string, string[]> = {}
  for (const [file, exported] of files) {
    const names = Object.values(exported).flatMap((room) => Object.keys(brought(room) ?? {}))
    for (const name of names) broughtBy[name] = [...(broughtBy[name] ?? []), file]
  }
  expect(Object.keys(broughtBy).length).toBeGreaterThan(20)
  expect(Object.entries(broughtBy).filter(([, by]) => by.length > 1)).toEqual([])
})
