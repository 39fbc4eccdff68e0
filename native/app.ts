// Loads the values of the app that APP names, for the tools that make its native projects.
import { existsSync } from 'node:fs'
import { registerHooks } from 'node:module'
import { fileURLToPath } from 'node:url'
import { type App, appValues } from '../src/core/app.ts'
import { type About, editions } from '../src/core/edition/list.ts'

export const code = process.env.APP ?? 'halden'

/** Whether to use made-up keys and files instead of the vendors', so that `.ci/run` covers those too. */
const isTrial = process.env.VENDORS === 'made-up'

/** The path of one of the vendors' files, if the app has that. */
export function vendorsFile(name: string): string | undefined {
  const folder = isTrial ? './made-up' : `../apps/${code}`
  const path = fileURLToPath(new URL(`${folder}/${name}`, import.meta.url))
  return existsSync(path) ? path : undefined
}

// The app's file imports pictures and films, which Node.js can't load: they become their addresses here.
registerHooks({
  load: (url, context, next) =>
    /\.(svg|png|mp4)$/.test(url)
      ? { format: 'module', source: `export default ${JSON.stringify(url)}`, shortCircuit: true }
      : next(url, context),
})
const own: { app: App } = await import(`../apps/${code}/app.ts`)
export const app = { ...appValues(), ...own.app }
if (isTrial) Object.assign(app, { app_id: '1234', facebook_client_token: 'made-up' })

export const appId = app.package_name || `app.${code}`

const aboutEdition: Record<string, About | undefined> = editions
/** Whether people sign in to the edition with which the app starts; campaigns have no accounts. */
export const hasAccounts = aboutEdition[app.app_name]?.family !== 'campaign'
export const usesFacebook = hasAccounts && Boolean(app.app_id)
export const usesPush = hasAccounts && Boolean(app.airship.appKey)
export const usesAnalytics = app.ga_account !== undefined
