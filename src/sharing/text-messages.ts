import { tellProblem } from '../core/dialogs/dialogs'
import { fetchFeed } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { messages } from '../device/messages'

export const openSmsLink = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'sms', async ({ description = '', url = '' }) => {
    // Undefined means that the session or event has ended meanwhile: then nobody is told.
    const isOpened = await whilePeriod(messages.sms(`${description} ${url}`))
    if (isOpened === false) tellProblem('no_app_to_send')
  })

export const openWhatsApp = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'whatsapp', async ({ description = '', url = '' }) => {
    const isOpened = await whilePeriod(messages.whatsApp(`${description} ${url}`))
    if (isOpened === false) tellProblem('no_app_to_send')
  })
