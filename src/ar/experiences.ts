import { mayUse } from '../core/dialogs/permission'
import { namedLink } from '../core/links/links'
import { untilEnd } from '../core/period'
import { PL } from '../core/pl'
import { unlessRunning } from '../core/server/one-step'
import { openScene } from './engine'

/** Opens a scene while a recorded voice explains it; the voice goes on when the scene closes. */
export const openARExperience = (scene: string, audio?: string | null): Promise<void> =>
  unlessRunning('experience', async () => {
    if (!(await mayUse('camera'))) return
    if (audio) {
      PL.arAudioMessage?.pause()
      const voice = new Audio(audio)
      PL.arAudioMessage = voice
      untilEnd(() => voice.pause())
      // If the voice can't be played, the scene opens without it.
      voice.play().catch(() => undefined)
    }
    await openScene(scene)
  })

/** Opens the scene that recognises the coloured sheet with the rocket. */
export const scanColoringSheet = (): Promise<void> =>
  openARExperience('ColoringFixRocket', namedLink('coloring_audio'))
