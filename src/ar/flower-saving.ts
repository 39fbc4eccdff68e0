import { appCfg } from '../core/config'
import { ask } from '../core/dialogs/ask'
import { fieldValue } from '../core/drawing'
import { currentPage, returnToPage } from '../core/pages'
import { checkQuietly } from '../core/parts/forms'
import { currentPeriod, whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { reasonOf } from '../core/server/refusal'
import { address, dropOlderAnswers, type ServerReply } from '../core/server/request'
import { type Answer, save, tellAbout, toPlatform } from '../core/server/save'
import { text } from '../core/texts/text'
import { chosenColor, offerColors } from './flower-colors'
import { dedicationField, fillForm, flowerForm, form, messageField } from './flower-form'
import { drawFlowers, flowerRequests, getExistingArFlowers } from './flowers'
import { findBlocked } from './screening'

/** The form, and the buttons that open it for another flower: all are blocked during a save. */
const blockedWhileSaving = `${form}, #my_flowers, [data-action=plantFlower]`

type FlowerReply = ServerReply & { blocked?: number }

/** Saves the new or edited flower, after moderation has accepted its texts. */
export async function saveFlower(): Promise<void> {
  const flower = PL.arFlowerEdit
  const dedicate = fieldValue(dedicationField)
  const words = PL.removeEmojis(fieldValue(messageField)).replace(/\s+/g, ' ').trim()
  const isComplete = checkQuietly([
    { field: dedicationField, isBroken: !dedicate, message: 'prynulo_plant_flower_dedicate_error' },
    { field: messageField, isBroken: !words, message: 'prynulo_plant_flower_message_error' },
  ])
  if (!isComplete) return
  const period = currentPeriod()
  if (!chosenColor()) await offerColors()
  const color = chosenColor()
  if (!color) return period.aborted ? undefined : showFailure(offerColors)

  const { user_esid, event_esid } = appCfg
  const texts = { dedicate, message: words, user_esid, event_esid }
  const data = { id: flower?.id, color: color.color_id, ...texts }
  const countForSamePerson = () =>
    PL.arFlowersData.filter(({ dedicated_name }) => dedicated_name === dedicate).length
  let countBefore: number | undefined
  const { isTaken, isHere } = await save<FlowerReply>({
    name: [dedicate, color.color_name, words].join(', '),
    from: blockedWhileSaving,
    async send() {
      const screening = await whilePeriod(screen([dedicate, words]))
      if (screening?.outcome !== 'taken') return screening ?? { outcome: 'dropped' }
      // Counts after loading the list anew: another device may have added a flower for the same person.
      countBefore = !flower && (await getExistingArFlowers()) ? countForSamePerson() : undefined
      if (period.aborted) return { outcome: 'dropped' }
      return toPlatform(address(flower ? 'updateArFlower' : 'createArFlower'), { data })()
    },
    // Only a new flower is looked for after a missing answer: sending an edit twice does no harm.
    hasArrived: flower
      ? undefined
      : async () => {
          if (countBefore === undefined || !(await getExistingArFlowers())) return undefined
          return countForSamePerson() > countBefore
        },
    tell: (reply) => tellRefused(dedicate, reply),
  })
  if (!isTaken) return
  dropOlderAnswers(flowerRequests)
  // Updates the flower in the list now, since loading the list again may fail.
  if (flower) {
    const listed = PL.arFlowersData.find(({ id }) => id === flower.id)
    Object.assign(listed ?? {}, color, { dedicated_name: dedicate, flower_message: words })
    drawFlowers()
  }
  // Called without a flower, this empties the form.
  fillForm()
  // The garden, the page `tellgrove`, loads the flowers itself.
  if (isHere) returnToPage('tellgrove')
  else getExistingArFlowers()
}

/** Sends the texts to moderation; a refusal has the index of the first blocked text. */
async function screen(texts: string[]): Promise<Answer<FlowerReply>> {
  // The chat user for moderation comes with the list of flowers.
  if (!PL.filterUser) await getExistingArFlowers()
  try {
    const blocked = await findBlocked(texts)
    return blocked === undefined ? { outcome: 'taken' } : { outcome: 'refused', reply: { blocked } }
  } catch (error) {
    // Below 500 the chat service has refused the request; otherwise it can't be reached.
    const { status = 500 } = error as { status?: number }
    return { outcome: status < 500 ? 'refused' : 'not sent' }
  }
}

const blockedTexts = [
  { field: dedicationField, message: 'prynulo_plant_flower_blocked_content_dedicate_error' },
  { field: messageField, message: 'prynulo_plant_flower_blocked_content_message_error' },
] as const

/** Shows the refusal below the blocked field, or in a dialog if the form isn't open any more. */
function tellRefused(name: string, reply?: FlowerReply): void {
  const blocked = blockedTexts[reply?.blocked ?? -1]
  if (blocked && currentPage() === flowerForm.id) checkQuietly([{ ...blocked, isBroken: true }])
  else tellAbout(name, blocked ? text(blocked.message) : reasonOf(reply) || text('not_taken'))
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
  const { isTaken, isHere } = await save({
    name: flower.dedicated_name,
    from: blockedWhileSaving,
    send: toPlatform(address('deleteArFlower', { id: flower.id })),
  })
  if (!isTaken) return
  dropOlderAnswers(flowerRequests)
  PL.arFlowersData = PL.arFlowersData.filter(({ id }) => id !== flower.id)
  fillForm()
  if (isHere) returnToPage(PL.arFlowersData.length > 0 ? 'edit-flowers' : 'tellgrove')
  else drawFlowers()
}
