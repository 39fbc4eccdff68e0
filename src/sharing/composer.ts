import { createOLMsg, formDialog } from '../core/dialogs/dialogs'
import { type Content, html } from '../core/drawing'
import { address, type FormValues, type ServerReply, succeeded } from '../core/server/request'
import { type Answer, saveFromDialog, tellAbout, toPlatform } from '../core/server/save'
import { plain, text } from '../core/texts/text'
import type { TextKey } from '../strings'

type Composer = {
  title: TextKey
  /** The id of the field for the text. */
  field: string
  comment: string
  /** Runs when the dialog opens, and after each change of the text. */
  onChange?(comment: string): void
  below: Content
  button: TextKey
  post(comment: string): unknown
}

/** Opens a dialog in which people can change a text before they post it. */
export function openComposer(composer: Composer): void {
  const { title, field, onChange, below, button, post } = composer
  let { comment } = composer
  const change = (event: Event) => {
    comment = (event.target as HTMLTextAreaElement).value
    onChange?.(comment)
  }
  createOLMsg({
    title: text(title),
    content: html`<div>
        <textarea
          id=${field}
          rows="6"
          aria-label=${plain('comment_about_this')}
          placeholder=${plain('comment_about_this')}
          .defaultValue=${comment}
          @input=${change}
        ></textarea>
      </div>
      ${below}`,
    buttons: [{ text: text(button), act: () => post(comment) }, { text: text('cancel_text') }],
  })
  onChange?.(comment)
}

/** Whether the picture's address only works on this device. */
export const isOnDevice = (picture: string): boolean =>
  /^(?:file|data|blob|capacitor):/.test(picture)

/** Returns a `send` for `publish`, by which the platform posts for the participant. */
export const byPlatform = <Reply extends ServerReply>(endpoint: string, data: FormValues) =>
  toPlatform<Reply>(address(endpoint), { data, isTaken: succeeded })

/**
 * Posts the text of the open composer, and closes it after success; returns whether the post was taken. Messages
 * call the post by `name`; after a refusal they give the `reason`, if the reply has one.
 */
export async function publish<Reply extends ServerReply>(
  name: string,
  success: TextKey,
  send: () => Promise<Answer<Reply>>,
  reason = (_?: Reply) => '',
): Promise<boolean> {
  // After a missing answer nobody can tell whether the post exists.
  const hasArrived = async () => undefined
  const explain = (reply?: Reply) => reason(reply) || text('cannot_post_message')
  const button = 'close_text'
  const { isTaken } = await saveFromDialog(formDialog(), {
    name,
    send,
    hasArrived,
    explain,
    button,
  })
  if (isTaken) tellAbout(name, text(success), { title: 'success_text', button })
  return isTaken
}
