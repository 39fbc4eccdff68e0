/** Starts the demo platform, which is only part of development and demo builds. */
export async function startDemo(): Promise<void> {
  if (import.meta.env.MODE === 'production') return
  const { playDevice, start } = await import('../../demo')
  await start()
  playDevice()
}
