import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { all, draw, fieldValue, showIf } from '../core/drawing'
import { type Page, whileOpen } from '../core/pages'
import { check, emptyForm, setValue } from '../core/parts/forms'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { sendChange } from '../core/server/one-step'
import { isRefused, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { chosenColor, clearColors, offerColors } from './flower-colors'
import markup from './flower-form.html?raw'
import { drawFlowers, getExistingArFlowers } from './flowers'
import { findBlocked } from './screening'
import type { ArFlower } from './state'

const dedication = '#dedicate_flower_value'
const message = '#message_flower_value'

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

/** What was written for a new flower waits in the form until it is planted. */
function openForm(flower: ArFlower | undefined): void {
  if (flower || PL.arFlowerEdit) fillForm(flower)
  PL.changePage('#plant-flower')
}

function fillForm(flower?: ArFlower): void {
  PL.arFlowerEdit = flower
  emptyForm(flowerForm.id)
  clearColors()
  setValue(dedication, flower?.dedicated_name)
  setValue(message, flower?.flower_message)
}

export function leaveFlowerForm(): void {
  const before = PL.arFlowerEdit ? '#edit-flowers' : '#tellgrove'
  fillForm()
  PL.changePage(before)
}

/** Plants the flower, or changes it, once moderation has nothing against its words. */
export async function saveFlower(): Promise<void> {
  // Another flower may be open by the time that the answers are there.
  const flower = PL.arFlowerEdit
  const isOpen = whileOpen()
  const dedicate = fieldValue(dedication)
  const words = PL.removeEmojis(fieldValue(message).replace(/\s+/g, ' ')).trim()
  const isComplete = check([
    { field: dedication, isBroken: !dedicate, message: 'prynulo_plant_flower_dedicate_error' },
    { field: message, isBroken: !words, message: 'prynulo_plant_flower_message_error' },
  ])
  if (!isComplete) return
  if (!chosenColor()) await offerColors()
  const color = chosenColor()
  if (!color) return failureBox(offerColors)
  if (!(await passes(dedicate, words))) return

  const leave = () => {
    // The list may not come again.
    if (flower) {
      Object.assign(flower, color, { dedicated_name: dedicate, flower_message: words })
    }
    if (PL.arFlowerEdit?.id === flower?.id) fillForm()
    // Whoever has gone elsewhere stays there, and finds the flower in the garden.
    if (isOpen()) PL.changePage('#tellgrove')
    else getExistingArFlowers()
  }
  const { user_esid, event_esid } = appCfg
  await sendChange(flower ? 'updateArFlower' : 'createArFlower', {}, leave, isTaken, {
    id: flower?.id,
    color: color.color_id,
    dedicate,
    message: words,
    user_esid,
    event_esid,
  })
}

const isTaken = (reply?: ServerReply | null) => !isRefused(reply)

async function passes(dedicate: string, words: string): Promise<boolean> {
  const period = currentPeriod()
  const outcome = await showLoaderUntil(screen([dedicate, words]))
  if (period.aborted) return false
  if (outcome === 'failed') {
    failureBox()
    return false
  }
  return check([
    {
      field: dedication,
      isBroken: outcome === 0,
      message: 'prynulo_plant_flower_blocked_content_dedicate_error',
    },
    {
      field: message,
      isBroken: outcome === 1,
      message: 'prynulo_plant_flower_blocked_content_message_error',
    },
  ])
}

async function screen(texts: string[]): Promise<number | undefined | 'failed'> {
  if (!PL.filterUser) await getExistingArFlowers()
  return findBlocked(texts).catch(() => 'failed')
}

export async function openDeleteFlowerModal(): Promise<void> {
  const flower = PL.arFlowerEdit
  if (!flower) return
  const isSure = await ask({
    title: text('prynulo_delete_flower_modal_title'),
    message: text('prynulo_delete_flower_modal_description', {
      '<dedication_name>': flower.dedicated_name,
    }),
    answers: [
      ['prynulo_delete_flower_modal_confirm', true],
      ['prynulo_delete_flower_modal_cancel', false],
    ],
  })
  if (!isSure) return
  const isOpen = whileOpen()
  const forget = () => forgetFlower(flower, isOpen())
  await sendChange('deleteArFlower', { id: flower.id }, forget, isTaken)
}

function forgetFlower(flower: ArFlower, isOpen: boolean): void {
  PL.arFlowersData = PL.arFlowersData.filter(({ id }) => id !== flower.id)
  if (PL.arFlowerEdit?.id === flower.id) fillForm()
  if (isOpen) PL.changePage(PL.arFlowersData.length > 0 ? '#edit-flowers' : '#tellgrove')
  else drawFlowers()
}
