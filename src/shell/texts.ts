import { address, ajaxRequest, type ServerReply } from '../core/server/request'
import { drawTexts } from '../core/texts/text'
import { setNavBarText } from './bars'

/** Puts the texts of the language in use on all pages and bars. */
export function updateLanguage(): void {
  setNavBarText()
  drawTexts()
}

/** Loads the texts that the platform gives in place of the app's own. */
export async function getStrings(): Promise<void> {
  let strings: Record<string, string | null> | undefined
  await ajaxRequest<ServerReply<{ strings?: Record<string, string | null> }>>({
    url: address('getStrings'),
    type: 'GET',
    dataType: 'json',
    silent: true,
    belongsToEdition: true,
    success({ data }) {
      strings = data?.strings
    },
  })
  if (strings) (await import('../core/texts/text-overrides')).overrideTexts(strings)
  updateLanguage()
}
