import { appCfg } from '../core/config'
import { reports } from '../device/analytics'

/** Reports a tap or an outcome to analytics; in some editions the category begins with a language. */
export function gaTrackEvent(category: string, action: string, label?: string): void {
  if (appCfg.ga_account === undefined) return
  // Some categories name the language themselves, such as "french map".
  const prefix = category.includes(appCfg.gaLanguage) ? '' : appCfg.gaLanguage
  reports.event(prefix + category, action, label)
}

/** Reports that a page was opened, by its name and title. Only the login page has a title that isn't its name. */
export function trackPageView(page: string): void {
  if (appCfg.ga_account !== undefined) reports.pageView(page, page === 'login' ? 'Login' : page)
}

/** Reports a milestone, such as a sign-in, to the crash service, which lists it beside the crashes. */
export function track(name: string): void {
  reports.milestone(name, { env: appCfg.env, app_name: appCfg.app_name })
}

/** Reports a failure to the crash service. */
export function log(message: string): void {
  reports.log(message)
}
