import { appCfg } from '../config'

/** The name of this kind of device in donation and registration links. */
export function deviceCode(): string {
  if (appCfg.mobileOS === 'html5') return 'Web'
  const size = appCfg.app_mode === 'tablet' ? 'tb' : 'ph'
  return (appCfg.mobileOS === 'ios' ? 'I' : 'A') + size
}

/** Returns the `sub_source` that tells the back end the device and purpose of a link or gift; '' in a browser. */
export function subSource(purpose: string): string {
  return appCfg.mobileOS === 'html5' ? '' : `pl${deviceCode().toLowerCase()}${purpose}`
}

/** Fills the placeholder ":sub_source" of a link. Odd, but kept: only the first one, and none in a browser. */
export function withSource(link: string, purpose: string): string {
  const source = subSource(purpose)
  return source ? link.replace(':sub_source', source) : link
}

/**
 * The address of the participant's donation form, with the kind of device and the purpose. The back end knows gifts
 * from this form by codes of their own, in which tablets count as phones. The purpose is "Clct" for gifts that
 * participants enter for others, and "Self" for gifts to their own page.
 */
export function donationForm(purpose: 'Clct' | 'Self'): string {
  const kind = { ios: 'Iph', android: 'Aph', html5: 'Web' }[appCfg.mobileOS]
  return (appCfg.urls.personal_donation_form ?? '')
    .replaceAll(':source', appCfg.donation_source)
    .replaceAll(':sub_source', `pl${kind}Pf${purpose}`)
}
