import { untilEnd } from './period'

export const secondsNow = (): number => Math.round(Date.now() / 1000)

export const pause = (milliseconds: number): Promise<undefined> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds))

/** Nobody waits longer than this for a slow step, which itself goes on: then there is no answer. */
export const within = <Result>(limit: number, step: Promise<Result>): Promise<Result | undefined> =>
  Promise.race([step, pause(limit)])

/**
 * Acts after a while, unless the participant or the event is another one by then; answers what takes that
 * back.
 */
export function later(milliseconds: number, act: () => unknown): () => void {
  const timer = setTimeout(() => {
    forget()
    act()
  }, milliseconds)
  const forget = untilEnd(() => clearTimeout(timer))
  return () => {
    forget()
    clearTimeout(timer)
  }
}
