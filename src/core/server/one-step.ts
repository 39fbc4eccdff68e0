/** For a control with a listener of its own: two quick taps mean one. */
export const onTap =
  (act: () => unknown) =>
  ({ detail }: MouseEvent): void => {
    if (detail <= 1) act()
  }

const underWay = new Set<string>()

/** Takes a step, unless the one of this name is still under way: however often it is tapped. */
export async function once(name: string, step: () => Promise<unknown>): Promise<void> {
  if (underWay.has(name)) return
  underWay.add(name)
  await step().finally(() => underWay.delete(name))
}
