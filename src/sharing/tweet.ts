import { closeModal, createOLMsg } from '../core/dialogs'
import { find, html, nothing } from '../core/drawing'
import { showLoaderUntil } from '../core/loader'
import { address, ajaxRequest, type ServerReply, succeeded } from '../core/request'
import { plain, text } from '../core/text'
import { tellFailure, tellSuccess, tellUnsent } from './outcome'
import './tweet.css'

export type Tweet = { description: string; link?: string; picture?: string }

const mostCharacters = 280

/** The participant may change the text; the link follows it. */
export function openTwitterPostPrompt(tweet: Tweet): void {
  const room = mostCharacters - (tweet.link ? tweet.link.length + 2 : 0)
  let isPosting = false
  const post = async () => {
    if (isPosting) return
    if (charactersLeft(room) < 0) return tellFailure('mobile_twitter_char_count')
    isPosting = true
    await postTweet(tweet)
    isPosting = false
  }
  createOLMsg({
    title: text('mobile_social_channels_labels_twitter'),
    content: html`<textarea
        id="twitter-comment"
        rows="6"
        aria-label=${plain('comment_about_this')}
        aria-describedby="charsRemainingDiv"
        placeholder=${plain('comment_about_this')}
        .value=${tweet.description}
        @input=${() => showCharactersLeft(room)}
      ></textarea>
      <output id="charsRemainingDiv"></output>
      ${tweet.link ? html`<small>${tweet.link}</small>` : nothing}
      ${tweet.picture ? html`<img src=${tweet.picture} alt="" />` : nothing}`,
    buttons: [
      { text: text('tweet_text'), onclick: post },
      { text: text('cancel_text'), class: 'ghost', onclick: closeModal },
    ],
    callback: () => showCharactersLeft(room),
  })
}

const typed = () => find<HTMLTextAreaElement>('#twitter-comment')?.value ?? ''
const charactersLeft = (room: number) => room - typed().length

function showCharactersLeft(room: number): void {
  const left = charactersLeft(room)
  const counter = find('#charsRemainingDiv')
  if (!counter) return
  counter.textContent = String(left)
  counter.classList.toggle('near', left >= 0 && left <= 10)
  counter.classList.toggle('over', left < 0)
}

/** The text stays in its field until it is posted. */
async function postTweet({ link, picture = '' }: Tweet): Promise<void> {
  const comment = link ? `${typed()} ${link}` : typed()
  await showLoaderUntil(
    ajaxRequest<ServerReply>({
      url: address('postTweet'),
      type: 'POST',
      data: { comment, image_url: picture },
      dataType: 'json',
      success(reply) {
        if (!succeeded(reply)) return tellUnsent()
        closeModal()
        tellSuccess('twitter_post_message')
      },
      error: tellUnsent,
    }),
  )
}
