import { draw, drawEach, html, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import { picture } from '../core/parts/picture'
import { type Card, PL } from '../core/pl'
import { address, fetchReply } from '../core/server/request'

type Recognition = { image_url: string; title: string }

/** Whether the badge earned last shows here, too: the room `badges` then loads the card, after the badge. */
const showsLastBadge = () => isEdition('vog')

export const recognitions: Card = {
  markup: `
    <section id="home_page_recognitions" class="card hidden">
      <h2 class="visually-hidden" langId="home_recognitions"></h2>
      <div class="recognitions_home_grid badges thirds"></div>
    </section>`,
  prepare: () => showsLastBadge() || getRecognitions(),
}

export async function getRecognitions(): Promise<void> {
  type Reply = { recognitions?: Recognition[] }
  const { reply } = await fetchReply<Reply>(address('getRecognitions'), {
    silent: true,
    onlyLatest: 'recognitions',
  })
  if (!reply?.recognitions) return
  const { vog_badge_image, vog_badge_title } = PL
  const badge = { image_url: vog_badge_image ?? '', title: vog_badge_title ?? '' }
  const hasBadge = showsLastBadge() && vog_badge_title
  const shown = hasBadge ? [...reply.recognitions, badge] : reply.recognitions
  draw('.recognitions_home_grid', drawEach(shown, drawRecognition))
  showIf(shown.length > 0, '#home_page_recognitions')
}

const drawRecognition = ({ image_url, title }: Recognition) =>
  html`<div class="custom_recognitions__grid__item__personal">
    <span>${picture(image_url)}</span>${title}
  </div>`
