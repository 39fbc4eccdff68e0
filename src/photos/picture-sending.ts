import { showModal } from '../core/dialogs/dialogs'
import { whileOpen } from '../core/pages'
import { address, type FormValues, type ServerReply, succeeded } from '../core/server/request'
import { type Answer, saveFromDialog, tellAbout, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'

/** The reply to an uploaded picture; `data` is the picture's address. */
export type PhotoReply = ServerReply<string> & { flagged?: boolean | number }

type PhotoRequest = {
  /** The values in the request's address, and those in its form. */
  query?: FormValues
  data?: FormValues
  isTaken?(reply?: PhotoReply | null): boolean
}

/** Returns a `send` for `save`. The request holds a picture, or the name of one in the storage. */
export const postPhoto = (
  endpoint: string,
  { query, data, isTaken = succeeded }: PhotoRequest,
): (() => Promise<Answer<PhotoReply>>) => toPlatform(address(endpoint, query), { data, isTaken })

/** Sends a photo once more by itself when no answer comes; the same photo again changes nothing. */
export const withRepeat =
  (send: () => Promise<Answer<PhotoReply>>): typeof send =>
  async () => {
    const first = await send()
    if (first.outcome !== 'unanswered') return first
    const second = await send()
    // The second isn't sent if the network is gone by then, but the first may have arrived.
    return second.outcome === 'not sent' ? first : second
  }

type Sending = {
  /** The name by which messages tell which picture is meant. */
  name: string
  send(): Promise<Answer<PhotoReply>>
  /** Opens the dialog again, if people had closed it before the refusal came. */
  offer(): void
  report?(label: string): void
}

/** Sends a picture from its dialog, which stays open until the picture is taken. */
export async function sendPicture(
  dialog: HTMLDialogElement,
  { name, send, offer, report }: Sending,
): Promise<Answer['outcome']> {
  const isDialogOpen = whileOpen()
  const { outcome, isHere } = await saveFromDialog(dialog, {
    name,
    send,
    tell: (reply) =>
      tellAbout(name, whyRefused(reply), {
        button: 'close_text',
        goOn: isDialogOpen() ? undefined : offer,
      }),
  })
  if (outcome !== 'taken') return outcome
  if (!isHere) {
    tellAbout(name, text('photo_upload_text'), { title: 'success_text', button: 'close_text' })
    return outcome
  }
  showModal({
    title: text('success_text'),
    message: text('photo_upload_text'),
    buttons: [{ text: text('close_text'), onclick: () => report?.('success close button') }],
    onlyTells: true,
    close: () => report?.('success close x button'),
  })
  return outcome
}

export const whyRefused = (reply?: PhotoReply) =>
  text(reply?.flagged ? 'photo_upload_flagged' : 'photo_upload_try_again')
