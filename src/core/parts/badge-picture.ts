import { onNext } from '../../device/events'
import { exchange } from '../server/request'
import { cleanPicture } from '../texts/outside-markup'

const drawings = new Map<string, Promise<DocumentFragment | undefined>>()

async function fetchDrawing(url: string): Promise<DocumentFragment | undefined> {
  const { outcome, body } = await exchange(url, { type: 'GET', dataType: 'html' })
  if (outcome === 'success') return cleanPicture(String(body))
  drawings.delete(url)
}

/** Shows an SVG badge inline, in a shadow root with the app's styles, which give it the edition's colours. */
export async function loadSVGBadgeWithColor(
  target: HTMLElement,
  url: string,
  { isCommunity = false } = {},
): Promise<void> {
  // Clips parts of the drawing that are outside its frame.
  target.style.contain = 'paint'
  const scope = target.shadowRoot ?? target.attachShadow({ mode: 'open' })
  // Each drawing is loaded only once, though badges show at every visit.
  const drawing = drawings.get(url) ?? fetchDrawing(url)
  drawings.set(url, drawing)
  const picture = (await drawing)?.cloneNode(true) as DocumentFragment | undefined
  if (!picture) {
    // A badge that has been drawn anew meanwhile has another target.
    const again = () => target.isConnected && loadSVGBadgeWithColor(target, url, { isCommunity })
    return onNext('online', again)
  }
  // The frame already has the accessible name.
  for (const part of picture.children) part.ariaHidden = 'true'
  // An app's styles can colour the badges of teams by this class; in the community all badges look alike.
  if (isCommunity) for (const part of picture.children) part.classList.remove('team')
  const styles = document.querySelectorAll('head link[rel=stylesheet], head style')
  scope.replaceChildren(...[...styles].map((style) => style.cloneNode(true)), picture)
  fit(scope.querySelector('svg'))
}

/** Makes a drawing as large as its frame. */
function fit(drawing: SVGSVGElement | null): void {
  if (!drawing) return
  const size = [drawing.width, drawing.height].map((side) => side.baseVal.value)
  // Without a `viewBox` the drawing wouldn't scale.
  if (!drawing.hasAttribute('viewBox') && size.every(Boolean))
    drawing.setAttribute('viewBox', `0 0 ${size.join(' ')}`)
  drawing.setAttribute('width', '100%')
  drawing.setAttribute('height', '100%')
}
