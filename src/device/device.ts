import { Device } from '@capacitor/device'

/** The systems' names, as the app's requests carry them. */
const systemNames = { ios: 'iOS', android: 'Android', web: 'web' }

/** The device's data. Values are empty until `loadDevice` has ended, or if the device doesn't tell them. */
export const device = { uuid: '', model: '', platform: '', version: '' }

export async function loadDevice(): Promise<void> {
  const [id, info] = await Promise.all([
    Device.getId().catch(() => undefined),
    Device.getInfo().catch(() => undefined),
  ])
  if (id) device.uuid = id.identifier
  if (info) {
    const platform = systemNames[info.platform]
    Object.assign(device, { model: info.model, platform, version: info.osVersion })
  }
}
