import { type Content, draw, drawEach, html, nothing, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { pictureAddress } from '../core/parts/picture'
import type { Card } from '../core/pl'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { openSponsorModal, type Sponsor } from './sponsor-box'
import './sponsors.css'
import markup from './sponsors.html?raw'

const kinds = ['presenting', 'national', 'local'] as const

export const sponsors: Card = { markup, prepare: loadSponsors }

async function loadSponsors(): Promise<void> {
  const url = address('getSponsors')
  const { reply } = await fetchReply<ServerReply<Sponsor[]>>(url, { silent: true })
  if (reply?.status !== 'success' || !reply.data) return
  drawSponsors(reply.data.filter(({ active, deleted_at }) => Number(active) === 1 && !deleted_at))
}

function drawSponsors(shown: Sponsor[]): void {
  for (const kind of kinds) {
    const ofKind = shown.filter((sponsor) => kindOf(sponsor) === kind)
    showIf(ofKind.length > 0, `.sponsors .${kind}`)
    draw(`#home_page_sponsors_${kind}_title`, text(titleOf(kind)))
    draw(`.home_page_sponsors_${kind}_images_div`, drawEach(ofKind, drawLogo))
  }
  showIf(shown.length > 0, '.home_page_sponsors_main_div')
}

/** Whether the edition thanks its sponsors in the headings, and invites people to their pages. */
const thanksSponsors = () => isEdition('pavilu', 'pavinor')

const titleOf = (kind: (typeof kinds)[number]) =>
  thanksSponsors() && kind !== 'presenting'
    ? (`home_pavin_${kind}_sponsors_bar_text` as const)
    : (`home_page_sponsors_${kind}_title` as const)

function kindOf({ sponsor_type, event_esid }: Sponsor): (typeof kinds)[number] {
  if (sponsor_type === 'presenting') return 'presenting'
  return event_esid ? 'local' : 'national'
}

function drawLogo(sponsor: Sponsor): Content {
  const { name, url, size, image_url, image_alt_text, lightbox_details } = sponsor
  const canBeTapped = url !== null && url !== undefined
  // Odd, but kept: the `size` of national and presenting sponsors only counts if their logo can be tapped.
  const isSized = canBeTapped || kindOf(sponsor) === 'local'
  const logo = html`<img
    class=${(isSized && size) || ''}
    src=${pictureAddress(image_url) ?? nothing}
    alt=${image_alt_text || name}
  />`
  if (!canBeTapped) return logo
  const content = [logo, invitation(sponsor)]
  const open = () => openSponsorModal(sponsor)
  // A tap that is only counted does nothing for people, so the logo is no button then.
  return Number(lightbox_details) === 1
    ? html`<button @click=${open}>${content}</button>`
    : html`<span @click=${open}>${content}</span>`
}

/** The line below a logo, in some editions, that says where a tap leads. */
function invitation(sponsor: Sponsor): Content {
  if (!thanksSponsors() || kindOf(sponsor) === 'local') {
    return nothing
  }
  const label = text('home_pavin_national_sponsors_link_text', { '<sponsor>': sponsor.name })
  return html`<small>${label}</small>`
}
