import { appCfg } from '../core/config'
import { PL } from '../core/pl'

/** Asks the chat service's moderation about texts; answers the place of the first that it blocks. */
export async function findBlocked(texts: string[]): Promise<number | undefined> {
  if (!PL.filterUser) throw new Error('No one to ask as')
  const { api_key, id, token, channel } = PL.filterUser
  const { StreamChat } = await import('stream-chat')
  const client = new StreamChat(api_key, { timeout: appCfg.timeout * 1000 })
  try {
    await client.connectUser({ id }, token)
    const screening = client.channel('messaging', channel)
    await screening.watch()
    for (const [at, text] of texts.entries()) {
      const { message } = await screening.sendMessage({ text })
      if (message.text === 'Automod blocked your message') return at
    }
  } finally {
    client.disconnectUser()
  }
}
