import { closeBox, showModal } from '../dialogs/dialogs'
import { type Content, html } from '../drawing'
import { failureBox } from '../server/connection'
import { text } from '../texts/text'

/** A film in its place, a moment after its start, so that a picture shows. */
export const film = (url: string, { name = '', controls = true } = {}): Content =>
  html`<video class=${name} src="${url}#t=0.001" ?controls=${controls} playsinline
    preload="metadata"></video>`

/** A film lies over the page until it is closed. */
export function playFilm(url: string): void {
  const tellFailure = ({ currentTarget }: Event) => {
    // Who has closed it waits for nothing.
    if (!(currentTarget as Element).isConnected) return
    closeBox(box)
    failureBox(() => playFilm(url))
  }
  const player = html`<video class="film" src=${url} autoplay controls playsinline
    @error=${tellFailure}></video>`
  const title = html`<span class="visually-hidden">${text('mobile_fbvideo_choice_video')}</span>`
  const box = showModal({ title, message: player })
}
