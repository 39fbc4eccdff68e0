import { type Content, colourStyle, draw, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import './flower-colors.css'
import { loadList } from './load-list'

type Color = { id: string | number; color: string; hex_color: string; description: string }

export const chosenColor = (): string | undefined =>
  find<HTMLInputElement>('#flower_colors :checked')?.value

/** Offers the colours: what was chosen stays, else it is that of the flower being changed, else the first. */
export async function offerColors(): Promise<void> {
  await loadList<{ colors?: Color[] }>('getArFlowerColors', '#flower_colors', ({ colors = [] }) => {
    const { color_id, color_name } = PL.arFlowerEdit ?? {}
    const chosen = chosenColor()
    const own =
      colors.find(({ id }) => String(id) === chosen) ??
      colors.find(({ id, color }) => String(id) === String(color_id) && color === color_name) ??
      colors[0]
    describe(own)
    return colors.map((color) => drawColor(color, color === own))
  })
}

/** Until those of the next flower are there, none is chosen. */
export function clearColors(): void {
  draw('#flower_colors', [])
  describe()
}

const drawColor = (one: Color, isChosen: boolean): Content =>
  html`<input
    type="radio"
    name="flower_color"
    value=${one.id}
    aria-label=${one.color}
    style=${colourStyle(one.hex_color)}
    ?checked=${isChosen}
    @change=${() => describe(one)}
  />`

const describe = (color?: Color): void =>
  draw('#flower_color_description', color?.description ?? '')
