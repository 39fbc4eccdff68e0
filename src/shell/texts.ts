import { address, fetchReply, type ServerReply } from '../core/server/request'
import { drawTexts, plain } from '../core/texts/text'
import { words } from '../device/words'
import { setNavBarText } from './bars'

// The plugins' own buttons need these words, which the files of `device` can't import.
Object.assign(words, {
  close: () => plain('close_text'),
  cancel: () => plain('cancel_text'),
  share: () => plain('share_text'),
})

/** Writes the texts of the current language on all pages and bars. */
export function updateLanguage(): void {
  document.title = plain('app_page_title')
  setNavBarText()
  drawTexts()
}

/** Loads the texts by which the platform replaces the app's own. They stay valid after a sign-in or sign-out. */
export async function getStrings(): Promise<void> {
  const { reply } = await fetchReply<ServerReply<{ strings?: Record<string, string | null> }>>(
    address('getStrings'),
    { silent: true, belongsToEdition: true },
  )
  const strings = reply?.data?.strings
  if (strings) (await import('../core/texts/text-overrides')).overrideTexts(strings)
  updateLanguage()
}
