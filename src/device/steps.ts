import { Capacitor, registerPlugin } from '@capacitor/core'
import type { CapacitorPedometerPlugin } from '@capgo/capacitor-pedometer'

/** "missing": the device has no sensor for them. */
export type StepAccess = 'granted' | 'denied' | 'missing'

export const steps = {
  /** Asks the participant where that is still open. */
  async access(): Promise<StepAccess> {
    const { CapacitorPedometer } = await side()
    if (!(await CapacitorPedometer.isAvailable()).stepCounting) return 'missing'
    const { activityRecognition } = await CapacitorPedometer.requestPermissions()
    return activityRecognition === 'granted' ? 'granted' : 'denied'
  },
  /** Reports the steps since this call until the answered function is called. */
  watch(onSteps: (count: number) => void): () => void {
    const watch = watchPedometer(onSteps)
    watch.catch(() => {})
    return () => void watch.then((stop) => stop()).catch(() => {})
  },
}

/** On Android the plugin's own pedometer stops with the screen: this one counts on in a pocket. */
const pocketPedometer = registerPlugin<CapacitorPedometerPlugin>('PocketPedometer')

/** A plugin can't be the answer of a promise, which would take it for another promise. */
const side = async (): Promise<{ CapacitorPedometer: CapacitorPedometerPlugin }> =>
  Capacitor.getPlatform() === 'android'
    ? { CapacitorPedometer: pocketPedometer }
    : import('@capgo/capacitor-pedometer')

async function watchPedometer(onSteps: (count: number) => void): Promise<() => void> {
  const { CapacitorPedometer } = await side()
  const listener = await CapacitorPedometer.addListener('measurement', ({ numberOfSteps }) => {
    if (numberOfSteps !== undefined) onSteps(numberOfSteps)
  })
  await CapacitorPedometer.startMeasurementUpdates()
  return () => {
    listener.remove()
    CapacitorPedometer.stopMeasurementUpdates().catch(() => {})
  }
}
