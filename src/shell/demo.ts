/** The demo platform answers in development and in demo builds; a build for a real server lacks it. */
export async function startDemo(): Promise<void> {
  if (import.meta.env.MODE === 'production') return
  const { playDevice, start } = await import('../../demo')
  await start()
  playDevice()
}
