import { build, preview } from 'vite'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    address: string
  }
}

/** Builds the app with the demo platform and serves it on this machine while the journeys run. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  // Vite would look for a relative path in the folder of the app.
  const outDir = `${process.cwd()}/dist/demo`
  await build({ mode: 'demo', logLevel: 'error', build: { outDir } })
  const server = await preview({
    mode: 'demo',
    build: { outDir },
    preview: { host: '127.0.0.1', port: 0 },
  })
  project.provide('address', server.resolvedUrls?.local[0] ?? '')
  return () => server.close()
}
