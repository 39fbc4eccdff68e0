import { appCfg } from './config'
import type { EditionCode } from './edition/editions'
import type { CardName } from './home-places'
import { type Page, resetUI } from './pages'
import { keepForms } from './parts/entry'
import { beginPeriod } from './period'

/** A step that runs at each visit of home. */
export type HomeStep = {
  prepare(): unknown
  /** The editions that have the step; all if missing. */
  editions?: EditionCode[]
  /**
   * The step needs the participant's record, and runs after the request for that has ended, even if it has
   * failed.
   */
  needsParticipant?: boolean
}

/** A card of home. Its place keeps its height until the promise of `prepare` has settled. */
export type Card = Partial<HomeStep> & {
  markup: string
  /** Resets the card at each visit of home, but not when people return to the app. */
  begin?(): void
}

/** A room is a folder of `src` with one subject. This is what its `index.ts` gives to the shell. */
export type Room = {
  state?: {
    /** Fields of `PL` that stay until the app closes. */
    app?: () => object
    /** Fields that are reset with the signed-in participant. */
    participant?: () => object
    /** Fields that are reset with the event. */
    event?: () => object
  }
  /** The functions that other rooms call through `PL`. */
  operations?: object
  pages?: Page[]
  /** The cards for home, by the names of their places there. */
  cards?: Partial<Record<CardName, Card>>
  /** Steps of home that belong to no card. */
  homeSteps?: HomeStep[]
  /** The functions that markup names in `data-action`. */
  // biome-ignore lint/suspicious/noExplicitAny: each action has its own types of values in `data-args`
  actions?: Record<string, (...values: any[]) => unknown>
}

/** All rooms, for the types only. The shell adds them where it loads them. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by `declare module`
export interface Rooms {}
type AnyRoom = Rooms[keyof Rooms]

/** The type of a room's field; `unknown` for a missing one, which adds nothing to the joined type of `PL`. */
type Part<Whole, Name extends string> = Whole extends Record<Name, infer Value> ? Value : unknown
type FieldsOf<One, Span extends string> =
  Part<Part<One, 'state'>, Span> extends () => infer Fields ? Fields : unknown
type SharedBy<One> = FieldsOf<One, 'app'> &
  FieldsOf<One, 'participant'> &
  FieldsOf<One, 'event'> &
  Part<One, 'operations'>
/** Joins the types of a union to one that has the fields of all. */
type Joined<All> = (All extends unknown ? (one: SharedBy<All>) => void : never) extends (
  all: infer Whole,
) => void
  ? Whole
  : never

type ActionsOf<One> = One extends { actions: infer Actions } ? keyof Actions : never
/** The names that markup can use in `data-action`. */
export type ActionName = ActionsOf<AnyRoom>

/** The shared object with the fields and operations of all rooms. */
export const PL = {} as Joined<AnyRoom>

const rooms: Room[] = []

/** Adds rooms to `PL`: first those of the login page, and the others after that has shown. */
export function assemble(added: Room[]): void {
  rooms.push(...added)
  for (const { state, operations } of added) {
    Object.assign(PL, state?.app?.(), state?.participant?.(), state?.event?.(), operations)
  }
}

/** The cards of all rooms, by the names of their places. */
export const cards = (): NonNullable<Room['cards']> =>
  Object.assign({}, ...rooms.map((room) => room.cards))

export const homeSteps = (): HomeStep[] => rooms.flatMap((room) => room.homeSteps ?? [])

/** Resets everything that belongs to the signed-in participant and the event. */
export function resetSession(): void {
  // Before `resetData`, because forms are kept by the person's id. The call in `resetEvent` then does nothing.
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
