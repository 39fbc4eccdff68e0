import { Capacitor } from '@capacitor/core'

export const steps = {
  /** Reports the steps since this call until the answered function is called. */
  watch(onSteps: (count: number) => void): () => void {
    const watch = Capacitor.isNativePlatform() ? watchPedometer(onSteps) : watchStandIn(onSteps)
    watch.catch(() => {})
    return () => void watch.then((stop) => stop()).catch(() => {})
  },
}

async function watchPedometer(onSteps: (count: number) => void): Promise<() => void> {
  const { CapacitorPedometer } = await import('@capgo/capacitor-pedometer')
  await CapacitorPedometer.requestPermissions()
  const listener = await CapacitorPedometer.addListener('measurement', ({ numberOfSteps }) => {
    if (numberOfSteps !== undefined) onSteps(numberOfSteps)
  })
  await CapacitorPedometer.startMeasurementUpdates()
  return () => {
    listener.remove()
    CapacitorPedometer.stopMeasurementUpdates().catch(() => {})
  }
}

async function watchStandIn(onSteps: (count: number) => void): Promise<() => void> {
  const { standIn, stepWatchers } = await import('./browser-side')
  const before = standIn.steps
  const watcher = () => onSteps(standIn.steps - before)
  stepWatchers.add(watcher)
  return () => stepWatchers.delete(watcher)
}
