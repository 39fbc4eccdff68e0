import { foldTile, type Tile, unfoldTile } from '../core/parts/tile-folding'
import type { ActionName, Card } from '../core/pl'
import type { TextKey } from '../strings'

type Side = 'before' | 'on'

const tile = (side: Side): Tile => ({
  id: `mobile_home_volunteer_${side}_event_day`,
  menu: `.volunteer_${side}_menu`,
  body: `.volunteer_${side}_body`,
  report: { tile: `volunteer ${side} event day`, open: 'expand card', fold: 'collapse card' },
})

export const expandVolunteerBeforeEventDay = (): void => unfoldTile(tile('before'))
export const collapseVolunteerBeforeEventDay = (): void => foldTile(tile('before'))
export const expandVolunteerOnEventDay = (): void => unfoldTile(tile('on'))
export const collapseVolunteerOnEventDay = (): void => foldTile(tile('on'))

/** `name` is the end of the names of the actions that fold the card. */
type VolunteerCard = { side: Side; name: string; picture: string; action: ActionName }

function card({ side, name, picture, action }: VolunteerCard): Card {
  const id = `mobile_home_volunteer_${side}_event_day`
  const words = (part: 'title' | 'header' | 'description' | 'button'): TextKey =>
    `volunteer_${side}_event_day_section_${part}`
  return {
    markup: `
      <section class="card">
        <div class="head volunteer_${side}_menu">
          <h2 class="volunteer_${side}_body" langId="${words('title')}"></h2>
          <h2 class="if-folded hidden" langId="${words('header')}"></h2>
          <button id="${id}_collapse" data-action="collapseVolunteer${name}">
            <span class="icon-word" langId="${id}_collapse"></span> <i class="icon-chevron-up"></i></button>
          <button id="${id}_expand" class="hidden" data-action="expandVolunteer${name}">
            <span class="icon-word" langId="${id}_expand"></span> <i class="icon-chevron-down"></i></button>
        </div>
        <div class="volunteer_${side}_body code">
          ${picture}
          <p langId="${words('description')}"></p>
          <button class="btn" data-action="${action}" langId="${words('button')}"></button>
          ${side === 'before' ? '<small class="volunteer_last_sync"></small>' : ''}
        </div>
      </section>`,
  }
}

export const volunteerBeforeEventDay = card({
  side: 'before',
  name: 'BeforeEventDay',
  picture: '<i class="icon-calendar-check"></i>',
  action: 'homePageStartEventDayCheckin',
})
export const volunteerOnEventDay = card({
  side: 'on',
  name: 'OnEventDay',
  picture: '<span class="volunteer_qr_code"></span>',
  action: 'openCheckinOptions',
})
