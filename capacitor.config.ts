import { readFileSync } from 'node:fs'
import type { CapacitorConfig } from '@capacitor/cli'

const edition = process.env.EDITION ?? 'halden'
// Read as text, since Capacitor can't load the pictures that an edition imports.
const values = readFileSync(`apps/${edition}/edition.ts`, 'utf8')

const config: CapacitorConfig = {
  appId: `app.${edition}`,
  appName: values.match(/app_title: '(.+)'/)?.[1],
  webDir: `dist/${edition}`,
  // Without it Android stops reporting positions after five minutes in the background.
  android: { useLegacyBridge: true },
  plugins: {
    SocialLogin: { providers: { google: true, facebook: true, apple: false, twitter: false } },
  },
}

export default config
