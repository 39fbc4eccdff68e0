import { exchange } from '../server/request'
import { cleanPicture } from '../texts/outside-markup'

const drawings = new Map<string, Promise<DocumentFragment | undefined>>()

async function fetchDrawing(url: string): Promise<DocumentFragment | undefined> {
  const { outcome, body } = await exchange(url, { type: 'GET', dataType: 'html' })
  if (outcome === 'success') return cleanPicture(String(body))
  drawings.delete(url)
}

/** Shows an SVG badge inline, in a scope of its own, where its parts take the edition's colours. */
export async function loadSVGBadgeWithColor(
  target: HTMLElement,
  url: string,
  callback?: (scope: ShadowRoot) => void,
  isCommunity = false,
): Promise<void> {
  // Whatever the drawing says of itself, it stays in its frame.
  target.style.contain = 'paint'
  const scope = target.shadowRoot ?? target.attachShadow({ mode: 'open' })
  // Badges come back at every visit: each drawing is fetched once.
  const drawing = drawings.get(url) ?? fetchDrawing(url)
  drawings.set(url, drawing)
  const picture = (await drawing)?.cloneNode(true) as DocumentFragment | undefined
  if (!picture) return
  // The frame has its name, if it needs one.
  for (const part of picture.children) part.ariaHidden = 'true'
  if (isCommunity) for (const part of picture.children) part.classList.remove('team')
  const styles = document.querySelectorAll('head link[rel=stylesheet], head style')
  scope.replaceChildren(...[...styles].map((style) => style.cloneNode(true)), picture)
  callback?.(scope)
}
