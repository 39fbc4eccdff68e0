/*
 * Loads a list of films and draws each one as a picture button, which reports the tap to
 * analytics, opens the film and passes its id to the platform.
 */
import { type Content, drawEach, html } from '../core/drawing'
import { openLink } from '../core/links/links'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { loadList } from './load-list'

type Film = {
  id: number
  video_image: string
  video_link: string
  ga_tag: string
  accessible_label: string
}

/**
 * A reply without `data` counts as an empty list.
 */
export function getArVideos(): void {
  loadList<{ data?: Film[] }>('getArVideos', '#base_games_videos', ({ data = [] }) =>
    drawEach(data, drawFilm),
  )
}

function drawFilm({ id, video_image, video_link, ga_tag, accessible_label }: Film): Content {
  const watch = () => {
    PL.gaTrackEvent('mobile games', 'videos', ga_tag)
    openGamesVideoLink(video_link, id)
  }
  return html`<button id="video${id}" class="card" aria-label=${accessible_label} @click=${watch}>
    ${picture(video_image)}<b class="tile"><i class="icon-play"></i></b>
  </button>`
}

/** Opens a film and tells the platform that it was watched. */
function openGamesVideoLink(link: string, video_number: number): void {
  // The platform is told right after the link is opened, so a film counts however long it is
  // watched.
  openLink(link)
  tellPlatform('watchedVideo', { video_number })
}
