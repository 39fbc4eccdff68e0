/** Starts the demo platform in development and demo builds. Does nothing in a build for the real platform. */
export async function startDemo(): Promise<void> {
  if (import.meta.env.MODE === 'production') return
  const { showNoticesAndWalk, start } = await import('../../demo')
  await start()
  showNoticesAndWalk()
}
