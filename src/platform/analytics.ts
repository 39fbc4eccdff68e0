import { registerPlugin } from '@capacitor/core'

export type AnalyticsPlugin = {
  setAccount(options: { account: string }): Promise<void>
  pageView(page: { name: string; title: string }): Promise<void>
  event(event: { category: string; action: string; label?: string }): Promise<void>
}

export type CrashReportsPlugin = {
  log(options: { message: string }): Promise<void>
  event(event: { name: string; attributes: Record<string, string> }): Promise<void>
}

/** How the app is used. A report that fails changes nothing. */
const analytics = registerPlugin<AnalyticsPlugin>('Analytics', {
  web: () => import('./browser-side').then((side) => side.analytics),
})
const crashReports = registerPlugin<CrashReportsPlugin>('CrashReports', {
  web: () => import('./browser-side').then((side) => side.crashReports),
})

const ignore = () => {}

export const reports = {
  setAccount: (account: string) => void analytics.setAccount({ account }).catch(ignore),
  pageView: (name: string, title: string) => void analytics.pageView({ name, title }).catch(ignore),
  event: (category: string, action: string, label?: string) =>
    void analytics.event({ category, action, label }).catch(ignore),
  log: (message: string) => void crashReports.log({ message }).catch(ignore),
  milestone: (name: string, attributes: Record<string, string>) =>
    void crashReports.event({ name, attributes }).catch(ignore),
}
