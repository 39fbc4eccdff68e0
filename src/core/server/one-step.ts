const running = new Set<string>()

/** Takes a step, unless the one of this name is still under way: however often it is tapped. */
export async function once<Result>(
  name: string,
  step: () => Promise<Result>,
): Promise<Result | undefined> {
  if (running.has(name)) return
  running.add(name)
  return step().finally(() => running.delete(name))
}
