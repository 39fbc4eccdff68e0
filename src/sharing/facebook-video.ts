import { tellProblem } from '../core/dialogs/dialogs'
import { fetchFeed, orBlank } from '../core/parts/share-feeds'
import { currentPeriod, whilePeriod } from '../core/period'
import { clipboard } from '../device/clipboard'
import { facebook } from '../device/facebook'
import type { TextKey } from '../strings'
import { reportChoice } from './context'
import { openChoices, tellCanceled, tellShared } from './outcome'

type VideoSource = 'Camera' | 'Gallery'

/** Asks where the video comes from. */
export function FBVideoPrompt(button: HTMLElement): void {
  const choice = (label: TextKey, source: VideoSource, report: string) => ({
    text: label,
    onclick() {
      FBCopyContent(source, button)
      reportChoice(button, 'facebook', report)
    },
  })
  openChoices('mobile_fbvideo_video_title', 'mobile_fbvideo_video_message', [
    choice('mobile_fbvideo_choice_camera', 'Camera', 'facebook take video'),
    choice('mobile_fbvideo_choice_gallery', 'Gallery', 'facebook upload video'),
  ])
}

/** Copies the text to the clipboard, since Facebook takes none with a video: people paste it there. */
async function FBCopyContent(source: VideoSource, button: HTMLElement): Promise<void> {
  await fetchFeed(button, 'facebook', async ({ description, url = '' }) => {
    // The carriage return puts the link on a line of its own.
    const isCopied = await whilePeriod(clipboard.write(`${orBlank(description)} \r${url}`))
    // People have signed out or changed the event meanwhile.
    if (isCopied === undefined) return
    if (!isCopied) return tellProblem('mobile_fbvideo_copy_error')
    openChoices('mobile_fbvideo_copy_title', 'mobile_fbvideo_copy_message', [
      { text: 'continue_text', onclick: () => FBGetVideo(source) },
    ])
  })
}

/** The messages for the errors of `facebook.postVideo`, which never reports "No Mic Perm" today. */
const problems: Record<string, TextKey> = {
  'no FB': 'mobile_fbvideo_FB_error',
  'No Cam Perm': 'mobile_fbvideo_camera_error',
  'No Gallery Perm': 'mobile_fbvideo_gallery_error',
  'No Mic Perm': 'mobile_fbvideo_microphone_error',
}

/** Shares a video by the phone's share sheet. */
export async function FBGetVideo(source: VideoSource, isRerun = false): Promise<void> {
  const period = currentPeriod()
  try {
    await facebook.postVideo(source)
    if (!period.aborted) tellShared('mobile_fbvideo_success', 'close_text')
  } catch (error) {
    if (period.aborted) return
    const { message } = error as Error
    if (message === 'cancelled') return tellCanceled()
    // "ReRun" asks for a second attempt; `facebook.postVideo` never does so today.
    if (message === 'ReRun' && !isRerun) return FBGetVideo(source, true)
    tellProblem(problems[message] ?? 'mobile_fbvideo_error')
  }
}
