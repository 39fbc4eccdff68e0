import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { wentOut } from '../core/server/chat'

/**
 * Has the chat service's moderation check the texts of a flower in the AR garden, by posting them to a channel
 * that is only for these checks. Returns the index of the first blocked text.
 */
export async function findBlocked(texts: string[]): Promise<number | undefined> {
  if (!PL.filterUser) throw new Error('The platform has sent no chat user for moderation')
  const { api_key, id, token, channel } = PL.filterUser
  const { StreamChat } = await import('stream-chat')
  const client = new StreamChat(api_key, { timeout: appCfg.timeout * 1000 })
  try {
    await client.connectUser({ id }, token)
    const screening = client.channel('messaging', channel)
    await screening.watch()
    for (const [at, text] of texts.entries()) {
      // A "/" at the beginning would make the text a command, which moderation doesn't read.
      const { message } = await screening.sendMessage({ text: text.replace(/^\/+/, '') })
      if (!wentOut(message)) return at
    }
  } finally {
    client.disconnectUser()
  }
}
