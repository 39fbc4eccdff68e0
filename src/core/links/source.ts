import { appCfg } from '../config'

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

/** Fills in the `subSource` where a link asks for it. */
export function withSource(link: string, purpose: string): string {
  const source = subSource(purpose)
  return source ? link.replace(':sub_source', source) : link
}

/** The participant's donation form, marked with the kind of device and what it is opened for. */
export function donationForm(purpose: 'Clct' | 'Self'): string {
  const kind = { ios: 'Iph', android: 'Aph', html5: 'Web' }[appCfg.mobileOS]
  return (appCfg.urls.personal_donation_form ?? '')
    .replaceAll(':source', appCfg.donation_source)
    .replaceAll(':sub_source', `pl${kind}Pf${purpose}`)
}
