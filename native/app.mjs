// The app that EDITION names, as the tools that make its native projects read it.
import { existsSync, readFileSync } from 'node:fs'
import { registerHooks } from 'node:module'
import { fileURLToPath } from 'node:url'
import { editions } from '../src/core/edition/list.ts'

export const code = process.env.EDITION ?? 'halden'
export const appId = `app.${code}`

/** The path of one of the app's files, if it has that. */
export function fileOfApp(name) {
  const path = fileURLToPath(new URL(`../apps/${code}/${name}`, import.meta.url))
  return existsSync(path) ? path : undefined
}

// It imports its pictures and films: outside the pages these are just their addresses.
registerHooks({
  load: (url, context, next) =>
    /\.(svg|mp4)$/.test(url)
      ? { format: 'module', source: `export default ${JSON.stringify(url)}`, shortCircuit: true }
      : next(url, context),
})
export const { app } = await import(`../apps/${code}/app.ts`)

/** A campaign is for everybody: nobody signs in. */
export const hasAccounts = editions[app.app_name]?.family !== 'campaign'

export const { version, dependencies } = JSON.parse(readFileSync('package.json', 'utf8'))
