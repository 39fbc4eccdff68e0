import { resolve } from 'node:path'
import { defineConfig } from 'vite'
import { icons } from './assets/icons.ts'
import { oldest } from './native/oldest.ts'

/** The app that is served or built, by its folder, which is named after the edition with which it starts. */
const app = process.env.APP ?? 'halden'
const root = resolve(import.meta.dirname, 'apps', app)

/** Removes the comments of markup that is part of a script, so that phones don't load them. */
const withoutComments = {
  name: 'markup without comments',
  transform: (code: string, id: string) =>
    id.endsWith('.html?raw') ? code.replace(/<!--.*?-->/g, '') : undefined,
}

export default defineConfig(({ mode }) => ({
  root,
  base: './',
  plugins: [icons, withoutComments],
  // Files that are copied as they are: the service worker of the demo platform, or in a build for a real server
  // the page for phones that are too old.
  publicDir: resolve(import.meta.dirname, mode === 'production' ? 'native/pages' : 'demo/public'),
  // Some plugins bring a copy of their own, but all have to use the same one.
  resolve: { dedupe: ['@capacitor/core'] },
  server: { host: '127.0.0.1', port: 5173, fs: { allow: [import.meta.dirname] } },
  preview: { host: '127.0.0.1', port: 4173 },
  build: {
    target: [`ios${oldest.safari_ios}`, `chrome${oldest.webview_android}`],
    outDir: resolve(import.meta.dirname, 'dist', app),
    emptyOutDir: true,
    // Vite would warn of the rooms, which are one script; `npm run size` limits what loads at the start.
    chunkSizeWarningLimit: 1000,
    // For older web views, which lack `modulepreload`, the polyfill takes longer than it saves.
    modulePreload: { polyfill: false },
    // Icons load when they first show: within the styles, all of them would delay the start.
    assetsInlineLimit: (path) =>
      path.endsWith('.svg') && !path.startsWith(root) ? false : undefined,
    rolldownOptions: { input: ['index', 'mobile', 'tablet'].map((page) => `${root}/${page}.html`) },
  },
}))
