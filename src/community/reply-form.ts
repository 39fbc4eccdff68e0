import type { ActionName } from '../core/pl'

type ReplyForm = {
  field: string
  thumbnails: string
  /** The argument of `attachMedia`, which names the place of the form. */
  source: string
  send: ActionName
}

/**
 * Returns the markup of the form for a reply, below a post or private chat. `data-remembered` lets people leave
 * without a question, because the app keeps what they typed. The text of `langId` fills an empty `placeholder`.
 */
export const replyForm = ({ field, thumbnails, source, send }: ReplyForm) => `
  <form class="reply" data-remembered>
    <label for="${field}" langBare="topic_reply_label"></label>
    <div id="${thumbnails}" class="thumbs"></div>
    <button type="button" class="icon-button" data-action="attachMedia" data-args='["${source}"]'
      langLabel="community_upload_attachment_button"><i class="icon-camera"></i></button>
    <textarea id="${field}" rows="1" maxlength="5000" placeholder=""
      langId="community_response_message_placeholder"></textarea>
    <button class="btn" data-action="${send}" langLabel="community_topic_reply_label"><i
        class="icon-arrow-up"></i></button>
  </form>`
