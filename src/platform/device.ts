import { Device } from '@capacitor/device'

/** Who this device is; empty until `loadDevice` has ended. */
export const device = { uuid: '', model: '', platform: '', version: '' }

export async function loadDevice(): Promise<void> {
  const [{ identifier }, info] = await Promise.all([Device.getId(), Device.getInfo()])
  Object.assign(device, {
    uuid: identifier,
    model: info.model,
    platform: info.platform,
    version: info.osVersion,
  })
}
