import { draw } from '../core/drawing'
import { PL } from '../core/pl'
import { stored } from '../core/store'
import { text } from '../core/texts/text'
import { secondsNow } from '../core/time'

/** Greets the participant, by name once their record has loaded. */
export function greet(): void {
  const name = PL.getUserInfoFirstName
  draw('#fundraising-name-welcome', [
    text('mobile_home_welcome_hello'),
    name && ` ${name}`,
    text('mobile_home_welcome_end'),
  ])
}

/** When the participant last shared a message, in seconds; the room `sharing` stores it. */
const lastShare = stored<number>('last_post', 'person')

/** Shows how long ago the participant last shared a message. */
export function setDonationMessage(): void {
  draw('#welcome-back div', lastShareMessage())
}

function lastShareMessage() {
  const sharedAt = lastShare.read()
  if (sharedAt === undefined) return text('welcome_back_first_text')
  const days = Math.floor((secondsNow() - sharedAt) / 86_400)
  if (days <= 0) return text('welcome_back_text')
  return [text('welcome_back_days_1_text'), days, text('welcome_back_days_2_text')]
}
