const underWay = new Set<string>()

/** Takes a step, unless the one of this name is still under way: however often it is tapped. */
export async function once<Result>(
  name: string,
  step: () => Promise<Result>,
): Promise<Result | undefined> {
  if (underWay.has(name)) return
  underWay.add(name)
  return step().finally(() => underWay.delete(name))
}
