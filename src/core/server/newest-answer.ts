type Answer = { outcome: string }

/** The functions that give the latest request for each address its answer. */
const settlers = new Map<string, (answer: Answer) => void>()

/**
 * Resolves to the answer to a request. If a newer request for the same address is answered first, both get that answer,
 * because the older one would show a former state.
 */
export function newestAnswer<Reply extends Answer>(
  address: string,
  answering: Promise<Reply>,
): Promise<Reply> {
  let settleOlder = settlers.get(address)
  return new Promise((resolve) => {
    const settle = (answer: Reply) => {
      resolve(answer)
      if (answer.outcome !== 'success') return
      settleOlder?.(answer)
      settleOlder = undefined
      // Otherwise the answer would stay in memory.
      if (settlers.get(address) === settle) settlers.delete(address)
    }
    settlers.set(address, settle as (answer: Answer) => void)
    answering.then(settle)
  })
}
