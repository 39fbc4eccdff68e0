import { untilEnd } from './period'

export const secondsNow = (): number => Math.round(Date.now() / 1000)

export const pause = (milliseconds: number): Promise<undefined> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds))

/** Resolves to the step's result, or after `limit` milliseconds to undefined; the step itself goes on. */
export const within = <Result>(limit: number, step: Promise<Result>): Promise<Result | undefined> =>
  Promise.race([step, pause(limit)])

/** Calls `act` after this time, unless the period ends first; the returned function cancels the call. */
export function later(milliseconds: number, act: () => unknown): () => void {
  const timer = setTimeout(() => {
    unregister()
    act()
  }, milliseconds)
  const unregister = untilEnd(() => clearTimeout(timer))
  return () => {
    unregister()
    clearTimeout(timer)
  }
}
