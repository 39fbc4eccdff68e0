import { closeModal, createOLMsg, tellSuccess } from '../core/dialogs/dialogs'
import { type Content, html } from '../core/drawing'
import { whileOpen } from '../core/pages'
import { hasSessionEnded } from '../core/server/expired-session'
import { showLoaderUntil } from '../core/server/loader'
import {
  address,
  ajaxRequest,
  type FormValues,
  type ServerReply,
  succeeded,
} from '../core/server/request'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { tellUnsent } from './outcome'

type Composer = {
  title: TextKey
  /** The id of the field for the text. */
  field: string
  comment: string
  /** Follows each change of the text. */
  onChange?(comment: string): void
  below: Content
  button: TextKey
  /** Sends the text; until that has ended, the button does nothing more. */
  post(comment: string): unknown
}

/** Lets the participant change a text before it is posted; it stays in its field until then. */
export function openComposer(composer: Composer): void {
  const { title, field, onChange, below, button, post } = composer
  let { comment } = composer
  let isPosting = false
  const change = (event: Event) => {
    comment = (event.target as HTMLTextAreaElement).value
    onChange?.(comment)
  }
  const send = async () => {
    if (isPosting) return
    isPosting = true
    await post(comment)
    isPosting = false
  }
  createOLMsg({
    title: text(title),
    content: html`<textarea
        id=${field}
        rows="6"
        aria-label=${plain('comment_about_this')}
        placeholder=${plain('comment_about_this')}
        .value=${comment}
        @input=${change}
      ></textarea>
      ${below}`,
    buttons: [
      { text: text(button), onclick: send },
      { text: text('cancel_text'), onclick: closeModal },
    ],
    callback: () => onChange?.(comment),
  })
}

/** Whether only this device can open the picture. */
export const isOnDevice = (picture: string): boolean =>
  /^(?:file|data|blob|capacitor):/.test(picture)

/**
 * Lets the platform post what the open composer holds, and closes it once that has succeeded: answers
 * whether it has.
 */
export async function postToPlatform<Reply extends ServerReply>(
  endpoint: string,
  data: FormValues,
  success: TextKey,
  refuse: (reply: Reply) => void = tellUnsent,
): Promise<boolean> {
  const isOpen = whileOpen()
  let isPosted = false
  await showLoaderUntil(
    ajaxRequest<Reply>({
      url: address(endpoint),
      type: 'POST',
      data,
      dataType: 'json',
      success(reply) {
        if (hasSessionEnded(reply)) return
        if (!succeeded(reply)) return refuse(reply)
        if (isOpen()) closeModal()
        tellSuccess(success)
        isPosted = true
      },
      error: tellUnsent,
    }),
  )
  return isPosted
}
