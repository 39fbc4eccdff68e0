import type { Sharing } from '../core/parts/share-buttons'
import { PL } from '../core/pl'

/** The analytics event for a choice after a tap on a share button, by the place of the button. */
const reports: Record<Sharing['context'], (choice: string, label: string) => string[]> = {
  fundraise: (choice, label) => ['mobile send messages', choice, label],
  recruit: (choice, label) => ['mobile send messages', choice, label],
  personal: (choice) => ['mobile fundraise', 'thank donor personal', choice],
  team: (choice) => ['mobile fundraise', 'thank donor team', choice],
  motion: (choice, label) => ['mobile home motion', choice, label],
}

type Channel = 'facebook' | 'linkedin' | 'snapchat'

/** The place of a share button, read from its class. */
function contextOf(button: HTMLElement, channel: Channel): Sharing['context'] | undefined {
  const contexts = Object.keys(reports) as Sharing['context'][]
  return contexts.find((context) => button.classList.contains(`${channel}-${context}`))
}

/** Whether the button has one of these places. */
export const hasContext = (button: HTMLElement, channel: Channel): boolean =>
  contextOf(button, channel) !== undefined

export function reportChoice(button: HTMLElement, channel: Channel, choice: string): void {
  const context = contextOf(button, channel)
  if (!context) return
  // Analytics gets the label without apostrophes.
  const label = (button.getAttribute('gaLabel') ?? '').replaceAll("'", '')
  const [category, action, name] = reports[context](choice, label)
  PL.gaTrackEvent(category, action, name)
}
