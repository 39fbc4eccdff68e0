import { all, draw, find, showIf } from '../core/drawing'
import type { Page } from '../core/pages'
import { keepDrafts } from '../core/parts/drafts'
import { discardForm } from '../core/parts/forms'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import { clearColors, offerColors } from './flower-colors'
import markup from './flower-form.html?raw'
import type { ArFlower } from './state'

export const form = '#plant-flower form'
export const dedication = '#dedicate_flower_value'
export const message = '#message_flower_value'

/** For a new flower, or to change one. */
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
    for (const field of all(`${dedication}, ${message}`)) {
      field.oninput = countLengths
    }
    countLengths()
  },
}

function countLengths(): void {
  for (const field of all(`${dedication}, ${message}`) as HTMLInputElement[]) {
    draw(`#${field.id} + small`, `${field.value.length} / ${field.maxLength}`)
  }
}

export const plantFlower = (): void => openForm(undefined)

export function editYourFlower(id: ArFlower['id']): void {
  openForm(PL.arFlowersData.find((flower) => flower.id === id))
}

/** What is half written for another flower, or was refused, waits until that one is opened again. */
function openForm(flower: ArFlower | undefined): void {
  if (flower?.id !== PL.arFlowerEdit?.id) {
    keepDrafts(form)
    fillForm(flower)
  }
  PL.changePage('#plant-flower')
}

export function fillForm(flower?: ArFlower): void {
  PL.arFlowerEdit = flower
  for (const { dataset } of all(form)) dataset.draft = `flower ${flower?.id ?? ''}`
  setDefault(dedication, flower?.dedicated_name)
  setDefault(message, flower?.flower_message)
  discardForm(flowerForm.id)
  clearColors()
}

function setDefault(field: string, value = ''): void {
  for (const input of all(field)) (input as HTMLInputElement).defaultValue = value
}

export function leaveFlowerForm(): void {
  const before = PL.arFlowerEdit ? '#edit-flowers' : '#tellgrove'
  // What is on its way may be refused.
  if (!find(`${form}[inert]`)) fillForm()
  PL.changePage(before)
}
