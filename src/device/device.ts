import { Device } from '@capacitor/device'

/** The systems as they write themselves. */
const platforms = { ios: 'iOS', android: 'Android', web: 'web' }

/** Who this device is; empty until `loadDevice` has ended, and where the device doesn't tell. */
export const device = { uuid: '', model: '', platform: '', version: '' }

export async function loadDevice(): Promise<void> {
  const [id, info] = await Promise.all([
    Device.getId().catch(() => undefined),
    Device.getInfo().catch(() => undefined),
  ])
  if (id) device.uuid = id.identifier
  if (info) {
    const platform = platforms[info.platform]
    Object.assign(device, { model: info.model, platform, version: info.osVersion })
  }
}
