import { type Content, colourStyle, draw, find, html } from '../core/drawing'
import { PL } from '../core/pl'
import './flower-colors.css'
import { loadList } from './load-list'
import type { ArFlower } from './state'

type Color = { id: string | number; color: string; hex_color: string; description: string }

/** Returns the chosen colour as a flower stores it. */
export function chosenColor(): Pick<ArFlower, 'color_id' | 'color_name'> | undefined {
  const chosen = find<HTMLInputElement>('#flower_colors :checked')
  return chosen && { color_id: chosen.value, color_name: chosen.ariaLabel ?? '' }
}

/** Loads the colours and chooses one: the one chosen before, else that of the edited flower, else the first. */
export async function offerColors(): Promise<void> {
  await loadList<{ colors?: Color[] }>('getArFlowerColors', '#flower_colors', ({ colors = [] }) => {
    const { color_id, color_name } = chosenColor() ?? PL.arFlowerEdit ?? {}
    // A colour isn't chosen again if the platform has given its id to another one.
    const choice =
      colors.find(({ id, color }) => String(id) === String(color_id) && color === color_name) ??
      colors[0]
    describe(choice)
    return colors.map((color) => drawColor(color, color === choice))
  })
}

/** Removes the colours, so that the last flower's choice doesn't pass to the next flower. */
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
