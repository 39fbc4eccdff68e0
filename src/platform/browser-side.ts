import type { AnalyticsPlugin, CrashReportsPlugin } from './analytics'
import type { BiometricAvailability, BiometricsPlugin } from './biometrics'
import type { FacebookPlugin } from './facebook'
import type { PushPlugin } from './push'
import type { SecureStorePlugin } from './secure-store'

/** What answers in a desktop browser for the parts of a device that it does not have. */
export const standIn = {
  biometrics: { kind: 'face' } as BiometricAvailability,
  recognisesPerson: true,
  pushChannel: 'browser-channel',
  hasOtherApps: true,
  /** What has been reported, newest last. */
  reports: [] as unknown[],
}

const secrets = new Map<string, string>()

export const secureStore: SecureStorePlugin = {
  get: async ({ key }) => ({ value: secrets.get(key) }),
  set: async ({ key, value }) => void secrets.set(key, value),
  remove: async ({ key }) => void secrets.delete(key),
}

export const biometrics: BiometricsPlugin = {
  availability: async () => standIn.biometrics,
  async prompt() {
    if (!standIn.recognisesPerson) throw new Error('not recognised')
  },
  async openSettings() {},
}

export const push: PushPlugin = {
  channelId: async () => ({ id: standIn.pushChannel }),
  async enableNotifications() {},
  async addListener() {},
}

const report = async (entry: unknown) => void standIn.reports.push(entry)
export const facebook: FacebookPlugin = {
  loginStatus: async () => ({ status: 'unknown' }),
  logEvent: report,
}
export const analytics: AnalyticsPlugin = { setAccount: report, pageView: report, event: report }
export const crashReports: CrashReportsPlugin = { log: report, event: report }

let page: HTMLDialogElement | undefined
let loaded: (address: string) => void = () => {}

/** A page of the in-app browser: it can't be watched here, so its outcome is chosen by hand. */
export function openStandIn(url: string, onLoaded: typeof loaded): void {
  loaded = onLoaded
  page = document.createElement('dialog')
  page.className = 'in-app-browser'
  page.addEventListener('close', closeStandIn)
  const outcomes = {
    'Sign in': `${url}?consid=1001&accessToken=1001`,
    Cancel: `${url}?error=access_denied`,
  }
  page.append(Object.assign(document.createElement('p'), { textContent: url }))
  for (const [label, address] of Object.entries(outcomes)) {
    const button = Object.assign(document.createElement('button'), { textContent: label })
    button.className = 'btn'
    button.addEventListener('click', () => loaded(address))
    page.append(button)
  }
  document.body.append(page)
  page.showModal()
}

export function closeStandIn(): void {
  page?.remove()
  page = undefined
  loaded = () => {}
}

export const loadInStandIn = (address: string): void => loaded(address)
