import { foldTile, type Tile, unfoldTile } from '../core/parts/tile-folding'
import type { ActionName, Card } from '../core/pl'
import type { TextKey } from '../strings'

type When = 'before' | 'on'

/** Folding hides the content and the title, which both have the class in `body`, and shows another heading. */
const tile = (when: When): Tile => ({
  id: `mobile_home_volunteer_${when}_event_day`,
  menu: `.volunteer_${when}_menu`,
  body: `.volunteer_${when}_body`,
  report: { tile: `volunteer ${when} event day`, open: 'expand card', fold: 'collapse card' },
})

export const expandVolunteerBeforeEventDay = (): void => unfoldTile(tile('before'))
export const collapseVolunteerBeforeEventDay = (): void => foldTile(tile('before'))
export const expandVolunteerOnEventDay = (): void => unfoldTile(tile('on'))
export const collapseVolunteerOnEventDay = (): void => foldTile(tile('on'))

/** `picture` is an icon, or the place for a QR code that the platform sends. */
type VolunteerCard = { when: When; picture: string; action: ActionName }

function card({ when, picture, action }: VolunteerCard): Card {
  const { id } = tile(when)
  const day = when === 'before' ? 'BeforeEventDay' : 'OnEventDay'
  const words = (part: 'title' | 'header' | 'description' | 'button'): TextKey =>
    `volunteer_${when}_event_day_section_${part}`
  return {
    markup: `
      <section class="card">
        <div class="head volunteer_${when}_menu">
          <h2 class="volunteer_${when}_body" langId="${words('title')}"></h2>
          <h2 class="if-folded hidden" langId="${words('header')}"></h2>
          <button id="${id}_collapse" data-action="collapseVolunteer${day}">
            <span class="icon-word" langId="${id}_collapse"></span> <i class="icon-chevron-up"></i></button>
          <button id="${id}_expand" class="hidden" data-action="expandVolunteer${day}">
            <span class="icon-word" langId="${id}_expand"></span> <i class="icon-chevron-down"></i></button>
        </div>
        <div class="volunteer_${when}_body code">
          ${picture}
          <p langId="${words('description')}"></p>
          <button class="btn" data-action="${action}" langId="${words('button')}"></button>
          ${when === 'before' ? '<small class="volunteer_last_sync"></small>' : ''}
        </div>
      </section>`,
  }
}

/** The card with which volunteers load the list of participants onto their device before the event day. */
export const volunteerBeforeEventDay = card({
  when: 'before',
  picture: '<i class="icon-calendar-check"></i>',
  action: 'homePageStartEventDayCheckin',
})
/** The card that leads to the ways to check people in, on the event day. */
export const volunteerOnEventDay = card({
  when: 'on',
  picture: '<span class="volunteer_qr_code"></span>',
  action: 'openCheckinOptions',
})
