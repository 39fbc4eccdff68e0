import { closeDialog, showModal } from '../dialogs/dialogs'
import { type Content, html } from '../drawing'
import { showFailure } from '../server/connection'
import { text } from '../texts/text'

/** A film within a page. `#t=0.001` makes phones show its first picture before it plays. */
export const film = (url: string, { className = '', controls = true } = {}): Content =>
  html`<video class=${className} src="${url}#t=0.001" ?controls=${controls} playsinline
    preload="metadata"></video>`

/** Plays a film in a dialog. */
export function playFilm(url: string): void {
  const tellFailure = ({ currentTarget }: Event) => {
    // People may have closed the film before the error.
    if (!(currentTarget as Element).isConnected) return
    closeDialog(dialog)
    showFailure(() => playFilm(url))
  }
  const player = html`<video class="film" src=${url} autoplay controls playsinline
    @error=${tellFailure}></video>`
  // Only screen readers need the title, "Video".
  const title = html`<span class="visually-hidden">${text('mobile_fbvideo_choice_video')}</span>`
  const dialog = showModal({ title, message: player })
}
