import { registerPlugin } from '@capacitor/core'
import { emit } from './events'
import { handOver } from './hand-over'

type Message = { gameObject: string; method: string; text: string }

/** The plugin that shows the AR scenes. No app has it yet, so all calls fail on phones. */
type ArEnginePlugin = {
  /** Opens the engine over the app and tells one of its objects what to show. */
  openWithMessage(message: Message): Promise<void>
  open(options: { scene: string }): Promise<void>
  /** Calls a function of the engine that `open` has started. */
  send(options: { method: string; parameter: string }): Promise<void>
  /** Returns a screenshot, as a JPEG in base64. */
  captureScreen(): Promise<{ picture: string }>
  addListener(name: 'message', listener: (event: { text: string }) => void): Promise<unknown>
  removeAllListeners(): Promise<void>
}

const plugin = registerPlugin<ArEnginePlugin>('ArEngine')

/** The engine for augmented reality. Only scenes opened by `open`, its older call, send messages to the app. */
export const arEngine = {
  openWithMessage: (gameObject: string, method: string, text: string): Promise<boolean> =>
    handOver('arScene', { text, gameObject, method }, () =>
      plugin.openWithMessage({ gameObject, method, text }),
    ),
  open: (scene: string): Promise<boolean> =>
    handOver('arScene', { text: scene }, async () => {
      await plugin.removeAllListeners()
      await plugin.addListener('message', ({ text }) => emit('arMessage', text))
      await plugin.open({ scene })
    }),
  send: (method: string, parameter: string): Promise<boolean> =>
    handOver('arCall', { method, parameter }, () => plugin.send({ method, parameter })),
  captureScreen: (): Promise<string | undefined> =>
    plugin.captureScreen().then(
      ({ picture }) => picture,
      () => undefined,
    ),
}
