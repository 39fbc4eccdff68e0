import { untilEnd } from './period'

export const secondsNow = (): number => Math.round(Date.now() / 1000)

export const pause = (milliseconds: number): Promise<undefined> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds))

/** Resolves to the step's result, or after `limit` milliseconds to undefined; the step itself goes on. */
export const within = <Result>(limit: number, step: Promise<Result>): Promise<Result | undefined> =>
  Promise.race([step, pause(limit)])

/** Like `setTimeout`, but the end of the period cancels it too; returns the function that does so earlier. */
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
