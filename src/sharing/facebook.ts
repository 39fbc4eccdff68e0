import { appCfg } from '../core/config'
import { displayMsg } from '../core/dialogs/dialogs'
import { facebookPost, fetchFeed } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { b64decode } from '../core/texts/base64'
import { text } from '../core/texts/text'
import { facebook } from '../device/facebook'
import { hasContext, reportChoice } from './context'
import { FBVideoPrompt } from './facebook-video'
import { openChoices, rememberPostForHomeGreeting, tellCanceled, tellShared } from './outcome'

/** A post on Facebook; quote and description together are its text. */
export type FacebookShareRequest = { href?: string; quote?: string; description?: string }

/** Asks whether to post a video or the message of a share button, by default the one tapped last. */
export function openFacebookLink(button = PL.element): void {
  // A charity's own button may lack the class that names its place (`context.ts`); it does nothing.
  if (!button || !hasContext(button, 'facebook')) return
  openChoices('mobile_fbvideo_choice_title', 'mobile_fbvideo_choice_message', [
    {
      text: 'mobile_fbvideo_choice_content',
      onclick() {
        FBContentOnly(button)
        reportChoice(button, 'facebook', 'facebook message')
      },
    },
    {
      text: 'mobile_fbvideo_choice_video',
      onclick() {
        FBVideoPrompt(button)
        reportChoice(button, 'facebook', 'facebook video')
      },
    },
  ])
}

/** Posts the message of the button. A chosen picture is dropped, because only text and a link can be shared. */
async function FBContentOnly(button: HTMLElement): Promise<void> {
  await fetchFeed(button, 'facebook', (feed) => {
    PL.localPicturePath = ''
    return shareFacebookFeed(facebookPost(feed))
  })
}

/** Opens the share sheet with a message; `ending` is "posted" for Facebook and "shared" for another app. */
export async function shareFacebookFeed(request: FacebookShareRequest): Promise<void> {
  const { href = '', quote = '', description = '' } = request
  const ending = await whilePeriod(facebook.share({ href, quote: `${quote}\n${description}` }))
  if (!ending) return
  if (ending === 'canceled') return tellCanceled()
  rememberPostForHomeGreeting()
  // The text for videos names no network, so it also suits a post in another app.
  tellShared(ending === 'posted' ? 'facebook_post_message' : 'mobile_fbvideo_success', 'ok_text')
}

/** Shares the link of a post of the event's news. Only an app's own script can add a button for this. */
export function openShareFbNews(post: HTMLElement): unknown {
  // Without a link to the news feed no news can be shared.
  if (!appCfg.urls.feed) {
    // Odd, but kept: this message is in English for everybody.
    return displayMsg('Social feed url is not defined in app', text('notice'), text('ok_text'))
  }
  return shareFacebookFeed({ href: b64decode(post.dataset.url ?? '') })
}
