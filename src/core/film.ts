import { failureBox } from './connection'
import { closeModal, showModal } from './dialogs'
import { html } from './drawing'

/** A film lies over the page until it is closed. */
export function playFilm(url: string): void {
  const tellFailure = () => {
    closeModal()
    failureBox(() => playFilm(url))
  }
  const film = html`<video class="film" src=${url} autoplay controls playsinline
    @error=${tellFailure}></video>`
  showModal({ message: film })
}
