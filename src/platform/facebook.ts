import { registerPlugin } from '@capacitor/core'

export type FacebookPlugin = {
  loginStatus(): Promise<{ status: string }>
  logEvent(event: { name: string }): Promise<void>
}

const plugin = registerPlugin<FacebookPlugin>('Facebook', {
  web: () => import('./browser-side').then((side) => side.facebook),
})

export const facebook = {
  isConnected: (): Promise<boolean> =>
    plugin.loginStatus().then(
      ({ status }) => status === 'connected',
      () => false,
    ),
  /** Tells Facebook what the participant did; a report that fails changes nothing. */
  logEvent: (name: string) => void plugin.logEvent({ name }).catch(() => {}),
}
