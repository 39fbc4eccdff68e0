import { showModal } from '../core/dialogs/dialogs'
import { whileOpen } from '../core/pages'
import { address, type FormValues, type ServerReply, succeeded } from '../core/server/request'
import { type Answer, saveFromBox, tellOf, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'

/** What the platform says of a picture; in `data` stands where it lies. */
export type PhotoReply = ServerReply<string> & { flagged?: boolean | number }

/** A picture, or the name of a stored one, goes to the platform. */
export const postPhoto = (
  endpoint: string,
  values: FormValues,
  data?: FormValues,
  isTaken: (reply?: PhotoReply | null) => boolean = succeeded,
) => toPlatform(address(endpoint, values), { data, isTaken })

type Sending = {
  /** On the button that sends it. */
  name: string
  send(): Promise<Answer<PhotoReply>>
  /** Shows the picture again to whom has closed its box before it was refused. */
  offer(): void
  report?(label: string): void
}

/** Sends a picture from the box that shows it, where it waits for another try until it is taken. */
export async function sendPicture(
  box: HTMLDialogElement,
  { name, send, offer, report }: Sending,
): Promise<Answer['outcome']> {
  const isOpen = whileOpen()
  const { outcome, isHere } = await saveFromBox(box, {
    name,
    send,
    tell: (reply) =>
      tellOf(name, whyRefused(reply), {
        button: 'close_text',
        goOn: isOpen() ? undefined : offer,
      }),
  })
  if (outcome !== 'taken') return outcome
  if (!isHere) {
    tellOf(name, text('photo_upload_text'), { title: 'success_text', button: 'close_text' })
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
