import { registerPlugin } from '@capacitor/core'

export type FacebookPlugin = {
  loginStatus(): Promise<{ status: string }>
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
}
