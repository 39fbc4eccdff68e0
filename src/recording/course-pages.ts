import { draw, fieldValue, nothing } from '../core/drawing'
import type { PageName } from '../core/page-names'
import { type Page, replacePage, returnToPage } from '../core/pages'
import { emptyForm } from '../core/parts/entry'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { mapCategory } from './assets'
import { layCourse } from './course'
import {
  asksForBackground,
  asksForMarker,
  backgroundChoices,
  markerChoices,
  takeLength,
  takeMarker,
  takeTheme,
} from './course-choices'
import { chosenOption } from './course-step'
import { isRecording } from './session'
import { startOn } from './start'

// "Non-lightbox" in names means that these are pages, while other courses are set up in dialogs.

type Step = 'distance' | 'markers' | 'backgrounds'

const pageOf = (step: Step) => `motion-tracking-non-lightbox-${step}` as const
const part = <Name extends string>(step: Step, name: Name) =>
  `mobile_motion_tracking_non_lightbox_${step}_${name}` as const

/** The steps that this event has, in their order. */
const steps = (): Step[] => [
  'distance',
  ...(asksForMarker() ? (['markers'] as const) : []),
  ...(asksForBackground() ? (['backgrounds'] as const) : []),
]
const stepAfter = (step: Step): Step | undefined => steps()[steps().indexOf(step) + 1]
const stepBefore = (step: Step): Step | undefined => steps()[steps().indexOf(step) - 1]

/** The texts of the buttons that lead to a step. */
const invitations: Partial<Record<Step, TextKey>> = {
  markers: 'motion_tracking_non_lightbox_next_player_icon',
  backgrounds: 'motion_tracking_non_lightbox_next_heart_map_theme',
}

type Controls = {
  content: string
  /** The end of the id of the button that leads on. */
  next: string
  /** The actions of the buttons. */
  onNext: string
  onBack: string
  /** Draws the choices at each visit. */
  fill(): void
}

const stepPage = (step: Step, { content, next, onNext, onBack, fill }: Controls): Page => ({
  id: pageOf(step),
  phoneOnly: true,
  markup: `
    <header class="page-header">
      <button id="${part(step, 'back_container')}" class="back" data-action="${onBack}"
        langLabel="motion_tracking_non_lightbox_${step}_back"></button>
      <h1 langId="motion_tracking_non_lightbox_${step}_header"></h1>
    </header>
    <form class="course-form">
      ${content}
      <div class="choices">
        <button id="${part(step, next)}" class="btn" data-action="${onNext}"></button>
        ${step === 'backgrounds' ? '' : cancel(step)}
      </div>
    </form>`,
  beforeShow() {
    // People can come back from another page during a recording, or in another event, whose course isn't loaded.
    if (isRecording() || PL.motion_maps.length === 0) return replacePage('get-active')
    const following = stepAfter(step)
    const invitation = following && invitations[following]
    draw(
      `#${part(step, next)}`,
      text(invitation ?? 'motion_tracking_non_lightbox_confirm_selection'),
    )
    fill()
  },
  back: step === 'distance' ? undefined : () => goBack(step),
})

/** The button that leaves the set-up. The platform has no text for one on the page with the backgrounds. */
const cancel = (step: 'distance' | 'markers') => `
  <button id="${part(step, 'cancel')}" class="btn ghost" data-action="nonLightboxMotionCancel"
    langId="motion_tracking_non_lightbox_${step}_cancel"></button>`

// The ids of the field and of the elements with the choices
const lengthField = part('distance', 'textarea')
const markers = part('markers', 'images')
const backgrounds = part('backgrounds', 'images')

const explained = (step: 'markers' | 'backgrounds', choices: string) => `
  <p langId="motion_tracking_non_lightbox_${step}_description_1"></p>
  <p langId="motion_tracking_non_lightbox_${step}_description_2"></p>
  <div id="${choices}"></div>`

/** Returns the index of the option chosen at the last visit of the page. */
const chosenBefore = (group: string) => Number(chosenOption(group) ?? 0)

/** The pages on which participants choose the length and background of their course, and their marker on it. */
export const coursePages: Page[] = [
  stepPage('distance', {
    content: `
      <p langId="motion_tracking_non_lightbox_distance_description"></p>
      <label class="card"><span id="${part('distance', 'label')}"></span>
        <input id="${lengthField}" inputmode="decimal" maxlength="50" autocomplete="off" /></label>`,
    next: 'next',
    onNext: 'nonLightboxMotionDistanceNext',
    onBack: 'nonLightboxMotionCancel',
    fill() {
      draw(`#${part('distance', 'label')}`, PL.motion_map_custom_amount_label)
      // Keeps the choices for people who come back from the next page.
      if (PL.selectedDistance) return
      emptyForm(pageOf('distance'))
      draw(`#${markers}, #${backgrounds}`, nothing)
    },
  }),
  stepPage('markers', {
    content: explained('markers', markers),
    next: 'next',
    onNext: 'nonLightboxMotionMarkersNext',
    onBack: 'nonLightboxMotionMarkersBack',
    fill: () => draw(`#${markers}`, markerChoices(markers, chosenBefore(markers))),
  }),
  stepPage('backgrounds', {
    content: explained('backgrounds', backgrounds),
    next: 'confirm',
    onNext: 'confirmNonLightboxMotionBackground',
    onBack: 'nonLightboxMotionBackgroundsBack',
    fill: () => draw(`#${backgrounds}`, backgroundChoices(backgrounds, chosenBefore(backgrounds))),
  }),
]

/** Replaces this page by the next step or, after the last one, by the recording. */
function goOn(step: Step): Promise<void> | void {
  const next = stepAfter(step)
  return next
    ? replacePage(pageOf(next))
    : startOn(layCourse(), (hash) => replacePage(hash.slice(1) as PageName))
}

export function nonLightboxMotionDistanceNext(): Promise<void> | void {
  if (!takeLength(`#${lengthField}`)) return
  PL.gaTrackEvent(mapCategory(), 'distance', fieldValue(`#${lengthField}`))
  return goOn('distance')
}

export function nonLightboxMotionMarkersNext(): Promise<void> | void {
  takeMarker(markers)
  return goOn('markers')
}

export function confirmNonLightboxMotionBackground(): Promise<void> | void {
  takeTheme(backgrounds)
  return goOn('backgrounds')
}

function goBack(step: Step): void {
  replacePage(pageOf(stepBefore(step) ?? 'distance'))
}

export const nonLightboxMotionMarkersBack = (): void => goBack('markers')
export const nonLightboxMotionBackgroundsBack = (): void => goBack('backgrounds')
export const nonLightboxMotionCancel = (): void => returnToPage('get-active')
