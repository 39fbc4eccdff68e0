import { fetchFeed } from '../core/parts/share-feeds'
import { messages } from '../device/messages'
import { tellUnsent } from './outcome'

type TextMessage = { description?: string; link?: string }

export const openSmsLink = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'sms', ({ description, url }) => shareSms({ description, link: url }))

async function shareSms({ description = '', link = '' }: TextMessage): Promise<void> {
  if (!(await messages.sms(`${description} ${link}`))) tellUnsent()
}

export const openWhatsApp = (button: HTMLElement): Promise<void> =>
  fetchFeed(button, 'whatsapp', async ({ description = '', url = '' }) => {
    if (!(await messages.whatsApp(`${description} ${url}`))) tellUnsent()
  })
