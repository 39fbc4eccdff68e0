import { device } from '../../device/device'
import { appCfg } from '../config'

/** The platform's fields for this device. */
export type DeviceIdentity = ReturnType<typeof deviceIdentity>

export const deviceIdentity = () => ({
  deviceOS: appCfg.mobileOS,
  deviceName: `${device.model} / ${device.platform} / ${device.version}`,
  uuid: device.uuid,
  isTablet: appCfg.app_mode === 'tablet' ? 1 : 0,
  language: appCfg.language,
  client_version: appCfg.client_version,
})
