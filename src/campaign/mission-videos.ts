import { appCfg } from '../core/config'
import { type Content, draw, html } from '../core/drawing'
import { pageLogo } from '../core/edition/logo'
import type { Page } from '../core/pages'
import { PL } from '../core/pl'

const report = (label: string) => PL.gaTrackEvent('mission videos', 'mission video screen', label)

export const missionVideos: Page = {
  id: 'kylmar-mission-videos',
  editions: ['kylmu'],
  isPublic: true,
  // A getter, because the logo is known only once the app has started.
  get markup() {
    return `${pageLogo()}
    <header class="page-header">
      <button class="back" data-action="leaveMissionVideos" langLabel="mission_videos_back_btn_text"></button>
      <h1 langBare="mission_videos_heading"></h1>
    </header>
    <div id="mission_videos_list" class="columns"></div>`
  },
  beforeShow() {
    draw('#mission_videos_list', Object.entries(appCfg.films).map(drawFilm))
  },
}

/** `#t=0.1` makes phones show a picture of the film before it plays. */
const drawFilm = ([name, film]: [string, string]): Content =>
  html`<video class="card mission_video" src="${film}#t=0.1" aria-label=${name} controls playsinline
    preload="metadata" @play=${() => report(name)}></video>`

export function leaveMissionVideos(): void {
  report('back')
  // The home of this edition, though its id has the code of another one.
  PL.changePage('#standalone-kylzo')
}
