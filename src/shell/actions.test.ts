import { expect, test } from 'vitest'
import { entrance } from '../account/entrance'
import { core } from '../core'
import type { Room } from '../core/pl'
import { laterRooms } from './later-rooms'
import { shell } from './room'

const sources = import.meta.glob<string>(['../**/*.{ts,html}', '!../**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
})

test('every control that names an action has one', () => {
  const rooms: Room[] = [core, shell, entrance, ...laterRooms]
  const actions = new Set(rooms.flatMap((room) => Object.keys(room.actions ?? {})))
  const named = Object.values(sources).flatMap((source) =>
    [...source.matchAll(/data-action=(?:"(\w+)"|(\w+)[\s>])/g)].map(
      ([, quoted, bare]) => quoted ?? bare,
    ),
  )
  expect(named.length).toBeGreaterThan(100)
  expect(named.filter((name) => !actions.has(name))).toEqual([])
})
