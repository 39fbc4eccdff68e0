import type { account } from '../account'
import type { entrance } from '../account/entrance'
import type { activity } from '../activity'
import type { ar } from '../ar'
import type { badges } from '../badges'
import type { campaign } from '../campaign'
import type { community } from '../community'
import type { deposit } from '../deposit'
import type { eventday } from '../eventday'
import type { fundraising } from '../fundraising'
import type { habits } from '../habits'
import type { home } from '../home'
import type { CardName } from '../home/places'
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
import { keepForms } from './parts/entry'
import { beginPeriod } from './period'

/** What each visit of home starts. */
export type HomeStep = {
  prepare(): unknown
  /** The editions that have it: without any, all. */
  editions?: EditionCode[]
  /** It builds on the participant's record: starts once that has answered, whatever the outcome. */
  needsParticipant?: boolean
}

/** A card of home. Until what `prepare` answers has settled, its place keeps its room. */
export type Card = Partial<HomeStep> & {
  markup: string
  /** How each visit finds it; whoever only comes back to the app finds it as they left it. */
  begin?(): void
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
  cards?: Partial<Record<CardName, Card>>
  /** What home starts for no card of its own. */
  homeSteps?: HomeStep[]
  // biome-ignore lint/suspicious/noExplicitAny: actions take the texts that the markup gives them
  actions?: Record<string, (...texts: any[]) => unknown>
}

/** All of them; the shell loads them, in the order in which they are needed. */
type Rooms = [
  typeof core,
  typeof shell,
  typeof entrance,
  typeof account,
  typeof activity,
  typeof ar,
  typeof badges,
  typeof campaign,
  typeof community,
  typeof deposit,
  typeof eventday,
  typeof fundraising,
  typeof habits,
  typeof home,
  typeof pages,
  typeof photos,
  typeof recording,
  typeof sharing,
  typeof teams,
]

type Part<Whole, Name extends string> = Whole extends Record<Name, infer Value> ? Value : unknown
type FieldsOf<One, Span extends string> =
  Part<Part<One, 'state'>, Span> extends () => infer Fields ? Fields : unknown
type SharedBy<One> = FieldsOf<One, 'run'> &
  FieldsOf<One, 'participant'> &
  FieldsOf<One, 'event'> &
  Part<One, 'operations'>
type SharedByAll<List> = List extends [infer One, ...infer Others]
  ? SharedBy<One> & SharedByAll<Others>
  : unknown

type ActionsOf<One> = One extends { actions: infer Actions } ? keyof Actions : never
/** What markup may name with `data-action`. */
export type ActionName = ActionsOf<Rooms[number]>

/** The one shared object: the state of all rooms, read and written in place, and their operations. */
export const PL = {} as SharedByAll<Rooms>

const rooms: Room[] = []

/** The rooms of the login page come first, the others as soon as it shows. */
export function assemble(added: Room[]): void {
  rooms.push(...added)
  for (const { state, operations } of added) {
    Object.assign(PL, state?.run?.(), state?.participant?.(), state?.event?.(), operations)
  }
}

/** The cards of home that the rooms bring, by the names of their places. */
export const cards = (): NonNullable<Room['cards']> =>
  Object.assign({}, ...rooms.map((room) => room.cards))

export const homeSteps = (): HomeStep[] => rooms.flatMap((room) => room.homeSteps ?? [])

/** Puts back all that belongs to the signed-in participant and the event. */
export function resetSession(): void {
  keepForms()
  appCfg.resetData()
  for (const { state } of rooms) Object.assign(PL, state?.participant?.())
  resetEvent()
}

export function resetEvent(): void {
  keepForms()
  beginPeriod()
  appCfg.resetEvent()
  for (const { state } of rooms) Object.assign(PL, state?.event?.())
  resetUI()
}
