import { build, preview } from 'vite'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    address: string
  }
}

/** Builds the app with the demo platform and serves it on this machine while the journeys run. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const outDir = 'dist/demo'
  await build({ mode: 'demo', logLevel: 'error', build: { outDir: `${process.cwd()}/${outDir}` } })
  const server = await preview({
    mode: 'demo',
    build: { outDir: `${process.cwd()}/${outDir}` },
    preview: { host: '127.0.0.1', port: 0 },
  })
  project.provide('address', server.resolvedUrls?.local[0] ?? '')
  return () => server.close()
}
