import type { account } from '../account'
import type { entrance } from '../account/entrance'
import type { activity } from '../activity'
import type { ar } from '../ar'
import type { badges } from '../badges'
import type { community } from '../community'
import type { deposit } from '../deposit'
import type { eventday } from '../eventday'
import type { fundraising } from '../fundraising'
import type { habits } from '../habits'
import type { home } from '../home'
import type { pages } from '../pages'
import type { photos } from '../photos'
import type { recording } from '../recording'
import type { sharing } from '../sharing'
import type { shell } from '../shell/room'
import type { teams } from '../teams'
import type { core } from '.'
import { appCfg } from './config'
import type { EditionCode } from './edition/editions'
import { type Page, resetUI } from './pages'

/** A card of home, or just something that each visit of home starts. */
export type Card = {
  markup?: string
  /** Until what it answers has settled, the card's place keeps its room. */
  prepare?(): unknown
  /** The editions that have it: without any, all. */
  editions?: EditionCode[]
  /** It builds on the participant's record: starts once that has answered, whatever the outcome. */
  needsParticipant?: boolean
}

/**
 * What a room brings: its fields with their defaults, its operations, its pages, its cards of home,
 * and the actions that markup may name with `data-action`.
 */
export type Room = {
  state?: {
    /** Settings and view state: kept until the app closes. */
    run?: () => object
    /** Belongs to the signed-in participant. */
    participant?: () => object
    /** Belongs to the current event. */
    event?: () => object
  }
  operations?: object
  pages?: Page[]
  /** Each stands at the place of home that has its name. */
  cards?: Record<string, Card>
  // biome-ignore lint/suspicious/noExplicitAny: actions take the texts that the markup gives them
  actions?: Record<string, (...texts: any[]) => unknown>
}

type Made<Maker> = Maker extends () => infer Fields ? Fields : unknown
type Member<Part, Name extends string> = Part extends Record<Name, infer Value> ? Value : unknown
type Brings<One> = Made<Member<Member<One, 'state'>, 'run'>> &
  Made<Member<Member<One, 'state'>, 'participant'>> &
  Made<Member<Member<One, 'state'>, 'event'>> &
  Member<One, 'operations'>

type Rooms = Brings<typeof core> &
  Brings<typeof shell> &
  Brings<typeof entrance> &
  Brings<typeof account> &
  Brings<typeof activity> &
  Brings<typeof ar> &
  Brings<typeof badges> &
  Brings<typeof community> &
  Brings<typeof deposit> &
  Brings<typeof eventday> &
  Brings<typeof fundraising> &
  Brings<typeof habits> &
  Brings<typeof home> &
  Brings<typeof pages> &
  Brings<typeof photos> &
  Brings<typeof recording> &
  Brings<typeof sharing> &
  Brings<typeof teams>

/** The one shared object: the state of all rooms, read and written in place, and their operations. */
export const PL = {} as Rooms

const rooms: Room[] = []
let period = 0

/** The rooms of the login page come first, the others as soon as it shows. */
export function assemble(added: Room[]): void {
  rooms.push(...added)
  for (const { state, operations } of added) {
    Object.assign(PL, state?.run?.(), state?.participant?.(), state?.event?.(), operations)
  }
}

/** The cards of home that the rooms bring, by the names of their places. */
export const cards = (): Record<string, Card> =>
  Object.assign({}, ...rooms.map((room) => room.cards))

/** Puts back all that belongs to the signed-in participant and the event. */
export function resetSession(): void {
  appCfg.resetData()
  for (const { state } of rooms) Object.assign(PL, state?.participant?.())
  resetEvent()
}

export function resetEvent(): void {
  period++
  appCfg.resetEvent()
  for (const { state } of rooms) Object.assign(PL, state?.event?.())
  resetUI()
}

/** Changes when a session or event ends: a reply that was asked for before it is no longer wanted. */
export function currentPeriod(): number {
  return period
}
