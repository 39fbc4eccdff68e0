import type { CapacitorConfig } from '@capacitor/cli'

const edition = process.env.EDITION ?? 'halden'

const config: CapacitorConfig = {
  appId: `app.${edition}`,
  appName: 'Harbour Walk',
  webDir: `dist/${edition}`,
}

export default config
