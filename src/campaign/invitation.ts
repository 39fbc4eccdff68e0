import type { ActionName } from '../core/pl'
import type { TextKey } from '../strings'
import './campaign.css'

type Tap = [action: ActionName, ...values: string[]]

/** What a tap on a button of a card does, and what analytics hear of it, if anything. */
export type Control = {
  label: TextKey
  report?: [category: string, action: string, label: string]
  /** An action with its values, or else the link of the edition that the button opens. */
  action?: Tap
  /** Without this link of the edition the button hides. */
  link?: string
}

type Invitation = {
  /** The link of the edition to the picture above it. */
  picture?: string
  heading: TextKey
  /** The card fills its heading itself, with somebody's name. */
  isPersonal?: boolean
  description: TextKey
  controls: Control[]
}

/** A card with which an edition invites people to something of its own. */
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
