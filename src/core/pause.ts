export const pause = (milliseconds: number): Promise<undefined> =>
  new Promise((resolve) => setTimeout(resolve, milliseconds))

/** Nobody waits longer than this for a slow step, which itself goes on: then there is no answer. */
export const within = <Result>(limit: number, step: Promise<Result>): Promise<Result | undefined> =>
  Promise.race([step, pause(limit)])
