import { Device } from '@capacitor/device'

/** Who this device is; empty until `loadDevice` has ended, and where the device doesn't tell. */
export const device = { uuid: '', model: '', platform: '', version: '' }

export async function loadDevice(): Promise<void> {
  const [id, info] = await Promise.all([
    Device.getId().catch(() => undefined),
    Device.getInfo().catch(() => undefined),
  ])
  if (id) device.uuid = id.identifier
  if (info) {
    Object.assign(device, { model: info.model, platform: info.platform, version: info.osVersion })
  }
}
