import { currentPeriod } from '../period'

// A late answer may show a former state: a newer question was answered before, or people have entered something since.

type Answer = { outcome: string }

/** Passes an answer on to the latest question of each address. */
const takers = new Map<string, (answer: Answer) => void>()

/**
 * Asks a question. If a newer one with the same address is answered first, both get that answer. If an entry was taken
 * meanwhile, the question is asked again, as long as somebody waits for the answer.
 */
export function latestAnswer<Reply extends Answer>(
  address: string,
  ask: () => Promise<Reply>,
  isWanted: () => boolean,
): Promise<Reply> {
  const period = currentPeriod()
  let older = takers.get(address)
  return new Promise((resolve) => {
    const take = (answer: Reply) => {
      resolve(answer)
      if (answer.outcome !== 'success') return
      older?.(answer)
      older = undefined
    }
    takers.set(address, take as (answer: Answer) => void)
    withAllEntries(ask, () => isWanted() && !period.aborted).then(take)
  })
}

/** The number of entries that the platform has taken. */
let taken = 0
export const noteTakenEntry = (): void => void taken++

/** Asks a question, and once more if an entry was taken meanwhile, because the answer may lack that. */
export async function withAllEntries<Reply>(
  ask: () => Promise<Reply>,
  isWanted = () => true,
): Promise<Reply> {
  const before = taken
  const answer = await ask()
  return taken === before || !isWanted() ? answer : withAllEntries(ask, isWanted)
}
