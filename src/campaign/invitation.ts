import type { ActionName } from '../core/pl'
import type { TextKey } from '../strings'
import './campaign.css'

type Tap = [action: ActionName, ...values: string[]]

/** A button of a card. */
export type Control = {
  label: TextKey
  report?: [category: string, action: string, label: string]
  /** The action that a tap runs, with its values; without one, a tap opens `link`. */
  action?: Tap
  /** The name of a link of the edition; the button is hidden if the edition doesn't have it. */
  link?: string
}

type Invitation = {
  /** The name of the edition's link to the picture at the top. */
  picture?: string
  heading: TextKey
  /** The heading holds the participant's name, and is filled in by code instead of by `langId`. */
  isPersonal?: boolean
  description: TextKey
  controls: Control[]
}

/** The markup of a card that invites people to something the edition offers. */
export const invitation = ({
  picture,
  heading,
  isPersonal,
  description,
  controls,
}: Invitation): string => `
  <section class="card invitation">
    ${picture ? `<img class="cover hidden" data-link="${picture}" loading="lazy" alt="">` : ''}
    <div>
      <h2 ${isPersonal ? 'id' : 'langId'}="${heading}"></h2>
      <p class="sub" langId="${description}"></p>
    </div>
    ${controls.map(button).join('')}
  </section>`

function button({ label, report, action, link }: Control): string {
  const [name, ...values]: Tap = action ?? ['openNamedLink', link ?? '']
  return `
    <button class="btn ghost ${link ? 'hidden' : ''}" ${link ? `data-link="${link}"` : ''}
      data-action="${name}" data-args='${JSON.stringify(values)}'
      ${report ? reporting(...report) : ''} langId="${label}"></button>`
}

const reporting = (category: string, action: string, label: string) =>
  `gaCategory="${category}" gaAction="${action}" gaLabel="${label}"`
