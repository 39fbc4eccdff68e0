import { tellProblem } from '../core/dialogs/dialogs'
import { find, html, nothing } from '../core/drawing'
import { picture } from '../core/parts/picture'
import { byPlatform, openComposer, publish } from './composer'
import { rememberPostForHomeGreeting } from './outcome'
import './tweet.css'

export type Tweet = { description: string; link?: string; picture?: string }

const mostCharacters = 280

/** Opens the composer for a tweet; the link is added after the text. */
export function openTwitterPostPrompt({ description, link, picture: image_url = '' }: Tweet): void {
  // Leaves room for the link and the blank before it. Odd, but kept: one more character stays free.
  const longest = mostCharacters - (link ? link.length + 2 : 0)
  openComposer({
    title: 'mobile_social_channels_labels_twitter',
    field: 'twitter-comment',
    comment: description,
    onChange: (comment) => showCharactersLeft(longest - comment.length),
    below: html`<output id="charsRemainingDiv"></output>
      ${link ? html`<small>${link}</small>` : nothing}
      ${picture(image_url)}`,
    button: 'tweet_text',
    async post(text) {
      if (text.length > longest) return tellProblem('mobile_twitter_char_count')
      const comment = link ? `${text} ${link}` : text
      const send = byPlatform('postTweet', { comment, image_url })
      // Notices about the tweet quote its text, or its link if it has none.
      const name = text || comment
      if (await publish(name, 'twitter_post_message', send)) rememberPostForHomeGreeting()
    },
  })
}

function showCharactersLeft(left: number): void {
  const counter = find('#charsRemainingDiv')
  if (!counter) return
  counter.textContent = String(left)
  counter.classList.toggle('near', left >= 0 && left <= 10)
  counter.classList.toggle('over', left < 0)
}
