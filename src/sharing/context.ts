import type { Sharing } from '../core/parts/share-buttons'
import { PL } from '../core/pl'

/** By where a button stands: what its own report calls a choice that follows its tap. */
const reports: Record<Sharing['context'], (choice: string, label: string) => string[]> = {
  fundraise: (choice, label) => ['mobile send messages', choice, label],
  recruit: (choice, label) => ['mobile send messages', choice, label],
  personal: (choice) => ['mobile fundraise', 'thank donor personal', choice],
  team: (choice) => ['mobile fundraise', 'thank donor team', choice],
  motion: (choice, label) => ['mobile home motion', choice, label],
}

type Channel = 'facebook' | 'linkedin' | 'snapchat'

/** Where the button of a channel stands: its class tells. */
function contextOf(button: HTMLElement, channel: Channel): Sharing['context'] | undefined {
  const contexts = Object.keys(reports) as Sharing['context'][]
  return contexts.find((context) => button.classList.contains(`${channel}-${context}`))
}

/** Whether the channel knows what to ask after a tap on this button. */
export const hasContext = (button: HTMLElement, channel: Channel): boolean =>
  contextOf(button, channel) !== undefined

export function reportChoice(button: HTMLElement, channel: Channel, choice: string): void {
  const context = contextOf(button, channel)
  if (!context) return
  const label = (button.getAttribute('gaLabel') ?? '').replaceAll("'", '')
  const [category, action, name] = reports[context](choice, label)
  PL.gaTrackEvent(category, action, name)
}
