import { Capacitor, registerPlugin } from '@capacitor/core'
import type { CapacitorPedometerPlugin } from '@capgo/capacitor-pedometer'

/** "missing" means that the device can't count steps. */
export type StepAccess = 'granted' | 'denied' | 'missing'

export const steps = {
  /** Asks for the permission if it is undecided; returns whether steps can be counted. */
  async access(): Promise<StepAccess> {
    const { CapacitorPedometer } = await pedometer()
    if (!(await CapacitorPedometer.isAvailable()).stepCounting) return 'missing'
    const { activityRecognition } = await CapacitorPedometer.requestPermissions()
    return activityRecognition === 'granted' ? 'granted' : 'denied'
  },
  /** Reports the number of steps since this call; returns the function that ends this. */
  watch(onSteps: (count: number) => void): () => void {
    const watch = watchPedometer(onSteps)
    watch.catch(() => {})
    return () => void watch.then((stop) => stop()).catch(() => {})
  },
}

/** Our pedometer for Android, `PocketPedometer.java`, because the plugin's stops when the screen is off. */
const pocketPedometer = registerPlugin<CapacitorPedometerPlugin>('PocketPedometer')

/** Returns the plugin inside an object, because a promise would take the plugin itself for another promise. */
const pedometer = async (): Promise<{ CapacitorPedometer: CapacitorPedometerPlugin }> =>
  Capacitor.getPlatform() === 'android'
    ? { CapacitorPedometer: pocketPedometer }
    : import('@capgo/capacitor-pedometer')

async function watchPedometer(onSteps: (count: number) => void): Promise<() => void> {
  const { CapacitorPedometer } = await pedometer()
  const listener = await CapacitorPedometer.addListener('measurement', ({ numberOfSteps }) => {
    if (numberOfSteps !== undefined) onSteps(numberOfSteps)
  })
  await CapacitorPedometer.startMeasurementUpdates()
  return () => {
    listener.remove()
    CapacitorPedometer.stopMeasurementUpdates().catch(() => {})
  }
}
