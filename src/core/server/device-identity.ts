import { device } from '../../device/device'
import { appCfg } from '../config'

/** What sign-in, event choice and device registration tell the platform about this device. */
export type DeviceIdentity = ReturnType<typeof deviceIdentity>

export const deviceIdentity = () => ({
  deviceOS: appCfg.mobileOS,
  deviceName: `${device.model} / ${device.platform} / ${device.version}`,
  uuid: device.uuid,
  isTablet: appCfg.app_mode === 'tablet' ? 1 : 0,
  language: appCfg.language,
  client_version: appCfg.client_version,
})

/** How donation and registration links name this kind of device. */
export function deviceCode(): string {
  if (appCfg.mobileOS === 'html5') return 'Web'
  const size = appCfg.app_mode === 'tablet' ? 'tb' : 'ph'
  return (appCfg.mobileOS === 'ios' ? 'I' : 'A') + size
}

/** How the back end knows from which kind of device, and for what, a gift or a visitor comes. */
export function subSource(purpose: string): string {
  return appCfg.mobileOS === 'html5' ? '' : `pl${deviceCode().toLowerCase()}${purpose}`
}

/** The same within a link. */
export function withSource(link: string, purpose: string): string {
  const source = subSource(purpose)
  return source ? link.replace(':sub_source', source) : link
}
