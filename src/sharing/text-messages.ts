import { fetchFeed } from '../core/parts/share-feeds'
import { whilePeriod } from '../core/period'
import { messages } from '../device/messages'
import { tellUnsent } from './outcome'

type TextMessage = { description?: string; link?: string }

export const openSmsLink = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'sms', ({ description, url }) => shareSms({ description, link: url }))

async function shareSms({ description = '', link = '' }: TextMessage): Promise<void> {
  const isOpened = await whilePeriod(messages.sms(`${description} ${link}`))
  if (isOpened === false) tellUnsent()
}

export const openWhatsApp = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'whatsapp', async ({ description = '', url = '' }) => {
    const isOpened = await whilePeriod(messages.whatsApp(`${description} ${url}`))
    if (isOpened === false) tellUnsent()
  })
