import { all, draw, showIf } from '../core/drawing'
import { leavePage, type Page } from '../core/pages'
import { discardForm, isHeld } from '../core/parts/entry'
import { setValue } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { clearColors, offerColors } from './flower-colors'
import markup from './flower-form.html?raw'
import type { ArFlower } from './state'

export const form = '#plant-flower form'
export const dedicationField = '#dedicate_flower_value'
export const messageField = '#message_flower_value'

/** The form for a new flower, or to edit one. */
export const flowerForm: Page = {
  id: 'plant-flower',
  editions: ['prynulo'],
  markup,
  beforeShow() {
    const flower = PL.arFlowerEdit
    draw(
      '#plant_flower_heading',
      text(flower ? 'prynulo_edit_flower_heading' : 'prynulo_plant_flower_heading'),
    )
    showIf(!flower, '#plant_flower_description')
    draw(
      '#flower_save_button',
      text(flower ? 'prynulo_update_flower_button' : 'prynulo_plant_flower_button'),
    )
    showIf(flower !== undefined, '#flower_delete_button')
    offerColors()
    for (const field of all(`${dedicationField}, ${messageField}`)) {
      field.oninput = countLengths
    }
    countLengths()
  },
}

function countLengths(): void {
  for (const field of all(`${dedicationField}, ${messageField}`) as HTMLInputElement[]) {
    draw(`#${field.id} + small`, `${field.value.length} / ${field.maxLength}`)
  }
}

export const plantFlower = (): void => openForm(undefined)

export function editYourFlower(id: ArFlower['id']): void {
  openForm(PL.arFlowersData.find((flower) => flower.id === id))
}

/** Opens the form. An entry that is being sent or wasn't taken stays in it if the same flower is opened again. */
function openForm(flower: ArFlower | undefined): void {
  if (flower?.id !== PL.arFlowerEdit?.id || !isHeld(flowerForm.id)) fillForm(flower)
  PL.changePage('#plant-flower')
}

/** Empties the form, and fills in the flower to edit, if any. */
export function fillForm(flower?: ArFlower): void {
  PL.arFlowerEdit = flower
  discardForm(flowerForm.id)
  setValue(dedicationField, flower?.dedicated_name)
  setValue(messageField, flower?.flower_message)
  // `offerColors` chooses the flower's colour when the page shows.
  clearColors()
}

/** Goes back to the list of flowers, or from a new flower to the garden. */
export const leaveFlowerForm = (): Promise<void> =>
  leavePage(() => PL.changePage(PL.arFlowerEdit ? '#edit-flowers' : '#tellgrove'))
