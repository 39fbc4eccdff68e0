import { displayMsg } from '../core/dialogs/dialogs'
import { fetchFeed, orBlank } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { apps } from '../device/apps'
import { clipboard } from '../device/clipboard'
import { share } from '../device/share'
import { openChoices } from './outcome'

/**
 * Shares the button's message on Instagram. No page has such a button today; a script in an app's `custom` folder
 * can add one, by the class `instagram-share`.
 */
export const openInstagramLink = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'instagram', ({ description, url = '', instagram_image = '' }) =>
    // `orBlank` trims the description, so that a single space stands before the address.
    shareInstagramFeed(`${orBlank(description)} ${url}`.trim(), instagram_image),
  )

/** Instagram takes no text with a picture, so the text is copied for people to paste there. */
async function shareInstagramFeed(message: string, picture: string): Promise<void> {
  // Kept in `PL`, where a script of the `custom` folder can change them before they are posted.
  PL.instagram_feed_comment = message
  PL.instagram_feed_picture = picture
  const app = { scheme: 'instagram://', package: 'com.instagram.android' }
  const isInstalled = await whilePeriod(apps.isInstalled(app))
  // People have signed out or changed the event meanwhile.
  if (isInstalled === undefined) return
  if (isInstalled) {
    return openChoices('mobile_instagram_help_title', 'mobile_instagram_help_prompt', [
      { text: 'ok_text', onclick: postInstagram },
    ])
  }
  const title = text('mobile_instagram_install_app_title')
  displayMsg(text('mobile_instagram_install_app'), title, text('ok_text'))
}

async function postInstagram(): Promise<void> {
  const { instagram_feed_comment: comment, instagram_feed_picture: picture } = PL
  await clipboard.write(comment)
  await share({ media: picture })
}
