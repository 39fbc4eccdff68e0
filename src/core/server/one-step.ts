const running = new Set<string>()

/** Runs a step, unless one with the same name is still running. */
export async function unlessRunning<Result>(
  name: string,
  step: () => Promise<Result>,
): Promise<Result | undefined> {
  if (running.has(name)) return
  running.add(name)
  return step().finally(() => running.delete(name))
}
