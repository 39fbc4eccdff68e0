import { showModal } from './dialogs'
import { html } from './drawing'

/** A film lies over the page until it is closed. */
export function playFilm(url: string): void {
  const film = html`<video class="film" src=${url} autoplay controls playsinline></video>`
  showModal({ message: film })
}
