import { appCfg } from '../core/config'
import { type Content, draw, html, nothing, show } from '../core/drawing'
import { openLink } from '../core/links/links'
import { pictureAddress } from '../core/parts/picture'
import { type Card, PL } from '../core/pl'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import {
  address,
  dropOlderAnswers,
  fetchReply,
  fresh,
  isRefused,
  type ServerReply,
} from '../core/server/request'
import { text } from '../core/texts/text'

type Avatar = ServerReply & { url: string; customized?: boolean }

/** The card with the participant's cartoon figure, which gets new clothes as they raise money. */
export const avatar: Card = {
  editions: ['nuveta'],
  markup: '<section id="home_page_avatar_slide" class="card hidden"></section>',
  needsParticipant: true,
  async prepare() {
    const { reply } = await fetchReply<Avatar>(imageAddress(), { silent: true, onlyLatest })
    if (reply && !isRefused(reply)) showAvatar(reply)
  },
}

/** The name of the requests that load the avatar with home; a refresh by hand drops their older answers. */
const onlyLatest = 'avatar'

const imageAddress = () =>
  address('getAvatarImageUrl', { event_id: appCfg.event_esid, user_id: appCfg.user_esid })

function showAvatar(reply: Avatar): void {
  draw('#home_page_avatar_slide', drawAvatar(reply))
  show('#home_page_avatar_slide')
}

function drawAvatar({ url, customized }: Avatar): Content {
  const firstName = PL.getUserInfoFirstName
  const title = text('avatar_slide_title', { '[FIRSTNAME]': firstName })
  const description = customized ? 'avatar_created_slide_description' : 'avatar_slide_description'
  // The picture's address stays the same when it changes, so the browser would show the cached one.
  const freshUrl = fresh(url)
  return html`
    <img id="avatar_slide_img" src=${pictureAddress(freshUrl) ?? nothing} alt="" />
    <div>
      <h2>${title}</h2>
      <p class="sub">${text(description)}</p>
    </div>
    <button class="btn ghost" data-action="getAvatarLink">${text('avatar_slide_button')}</button>
    <button class="btn ghost" data-action="refreshAvatar">
      ${text('avatar_slide_button_refresh')}
    </button>`
}

/** Opens the web page on which participants dress their avatar. */
export async function getAvatarLink(): Promise<void> {
  PL.gaTrackEvent('home', 'avatar tile', 'edit my avatar')
  const reply = await fetchOrTell<Avatar>(address('getAvatarLink'))
  if (reply) openLink(reply.url)
}

export async function refreshAvatar(): Promise<void> {
  PL.gaTrackEvent('home', 'avatar tile', 'refresh avatar')
  const reply = await fetchOrTell<Avatar>(imageAddress())
  if (!reply) return
  dropOlderAnswers(onlyLatest)
  showAvatar(reply)
}
