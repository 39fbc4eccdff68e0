import { appCfg } from '../core/config'
import { draw, find, html, isShown, showIf } from '../core/drawing'
import { type EditionCode, isEdition, ofEdition } from '../core/edition/editions'
import type { PageName } from '../core/page-names'
import { type Page, replacePage } from '../core/pages'
import { PL } from '../core/pl'
import { text } from '../core/texts/text'
import type { TextKey } from '../strings'
import { mapCategory } from './assets'
import { showMarkersStage } from './course'
import {
  asksForBackground,
  asksForMarker,
  chooseBackground,
  chooseTheme,
  switchMarker,
} from './course-choices'
import './record-pages.css'
import { isRecording } from './session'

const controls = `
  <div class="controls">
    <button class="btn ghost motion_tracking_control_stop_button" data-action="stopTimerPrompt"
      langLabel="motion_tracking_control_stop"><i class="icon-stop"></i></button>
    <button class="btn motion_tracking_control_pause_button" data-action="pauseTimer"
      langLabel="motion_tracking_control_pause"><i class="icon-pause"></i></button>
    <button class="btn resume motion_tracking_control_play_button hidden" data-action="playTimer"
      langLabel="motion_tracking_control_play"><i class="icon-play"></i></button>
  </div>`

/** The recorded time and amount. `attributes` belong to the element around the amount and its label. */
const gauge = (amountId: string, attributes = '') => `
  <dl class="gauge">
    <div>
      <dt langId="motion_tracking_control_time_label"></dt>
      <dd class="motion_tracking_control_time">00:00:00</dd>
    </div>
    <div ${attributes} class="motion_tracking_control_amount">
      <dt class="motion_tracking_control_effort_label"></dt>
      <dd id="${amountId}" class="amount">0.00</dd>
    </div>
  </dl>`

const recordPage = (id: PageName, content: string, prepare?: () => void): Page => ({
  id,
  phoneOnly: true,
  withoutBars: true,
  markup: `<div class="position-lost" role="status"></div>
    <div class="record">${content}</div>${controls}`,
  beforeShow() {
    // The back button may lead here after the recording has ended.
    if (isRecording()) prepare?.()
    else replacePage('get-active')
  },
})

/** The button that stops the audio message of a checkpoint; shown while one plays. */
const skip = `
  <button class="btn small skip-message hidden" data-action="motionTrackingControlSkip"
    langId="motion_tracking_control_map_skip_button"></button>`

/** The page of a recording with time and amount alone. Events that count only time hide the amount by its id. */
const gaugePage = recordPage(
  'motion-tracking-control',
  `<h1 langId="motion_tracking_control_header"></h1>
   ${gauge('motion_tracking_control_effort_id', 'id="motion_tracking_control_miles"')}
   ${skip}`,
  () => showHeading('motion-tracking-control', 'prynulo'),
)

/** The page of a recording that unlocks scenes in augmented reality. */
const arPage = recordPage(
  'motion-tracking-control-ar',
  `<div class="head">
     <h1 langId="motion_tracking_control_header"></h1>
     <button class="icon-button" data-action="motionTrackingDetailsArHelp"
       data-link="ar_map_help" langLabel="motion_tracking_details_title"><i class="icon-circle-help"></i></button>
   </div>
   ${gauge('motion_tracking_control_ar_effort_id')}
   <h2 langId="motion_tracking_control_ar_header"></h2>
   <p class="sub" langId="motion_tracking_control_ar_subheading_1"></p>
   <p class="sub" langId="motion_tracking_control_ar_subheading_2"></p>
   <div id="motion_tracking_control_ar_buttons" class="rows"></div>
   ${skip}
   <p class="sub location-note" langId="motion_tracking_control_ar_note"></p>`,
  // The note explains a setting that Android doesn't have.
  () => showIf(appCfg.mobileOS !== 'android', '.location-note'),
)

/** The page of a recording on a virtual course. */
const mapPage = recordPage(
  'motion-tracking-control-map',
  `<div class="head">
       <span class="course-help"><button class="icon-button" data-action="motionTrackingDetailsHelp"
         data-link="map_help" langLabel="motion_tracking_details_title"><i
         class="icon-circle-help"></i></button></span>
       <h1 langId="motion_tracking_control_header"></h1>
       <span class="share-course"><button class="quiet" data-action="motionTrackingControlMapShare"
         data-link="motion_map_share"><i class="icon-share-2"></i>
         <span class="icon-word" langId="motion_tracking_control_map_share_button"></span></button></span>
     </div>
     <div class="course"><img class="motion_tracking_control_map_image" alt=""><span class="skip-on-course">${skip}</span></div>
     ${gauge('motion_tracking_control_map_effort_id')}
     <div class="inline">
       <button class="btn small ghost change-background" data-action="motionTrackingControlChangeBackground"
         langId="mobile_tracking_control_map_change_background_button"></button>
       <span class="share-progress"><button class="btn small ghost" data-action="motionTrackingControlMapShare"
         data-link="motion_map_share" langId="mobile_tracking_control_map_share_button"></button></span>
       <button class="btn small ghost change-theme" data-action="motionTrackingMapSwitchTheme"
         langId="motion_tracking_control_map_theme_change_button"></button>
       <button class="btn small ghost change-marker" data-action="motionTrackingMapSwitchIcon"
         langId="motion_tracking_control_map_icon_change_button"></button>
     </div>
     <button class="quiet to-messages centred hidden" data-action="motionTrackingUnlockContent"></button>
     <section id="mobile_tracking_control_map_audio_buttons_container" class="hidden">
       <h2 langId="mobile_tracking_control_map_audio_buttons_title"></h2>
       <p class="sub guide hidden" langId="mobile_tracking_control_map_audio_buttons_subtitle_1"></p>
       <p class="sub guide hidden" langId="mobile_tracking_control_map_audio_buttons_subtitle_2"></p>
       <div id="mobile_tracking_control_map_audio_buttons" class="rows"></div>
     </section>`,
  () => {
    showHeading('motion-tracking-control-map', 'vog', 'prynulo')
    offerControls()
    introduceMessages()
  },
)

/**
 * Shows the edition's controls beside the map. Buttons that also depend on a link or a playing message are in a
 * `span`, which is shown or hidden here instead.
 */
function offerControls(): void {
  const hasShareBelow = isEdition('gestal', 'marvok')
  // Odd, but kept: editions with a "share" button below the map have neither help nor "skip" on this page.
  showIf(!hasShareBelow && !hasPlainMap(), '.course-help, .skip-on-course')
  showIf(hasShareBelow && asksForBackground(), '.change-background')
  showIf(isEdition('vog') && asksForBackground(), '.change-theme')
  showIf(isEdition('vog') && asksForMarker(), '.change-marker')
  // These editions have a "share" button with a word below the map, instead of the icon above it.
  showIf(hasShareBelow, '.share-progress')
  showIf(!hasShareBelow, '.share-course')
}

/** Shows the page's heading; in the given editions only screen readers find it. */
function showHeading(page: PageName, ...without: EditionCode[]): void {
  find(`#${page} h1`)?.classList.toggle('visually-hidden', isEdition(...without))
}

const messages = '#mobile_tracking_control_map_audio_buttons_container'

/** The texts of the link that scrolls down to the audio messages, in the editions that have it. */
const hints: Partial<Record<EditionCode, TextKey>> = {
  vog: 'motion_tracking_control_unlock_content',
  prynulo: 'motion_tracking_scroll_down_text',
}
/** Whether the edition has neither the usual buttons on the map nor a heading above the messages. */
const hasPlainMap = () => isEdition('vog', 'kylop', 'kylbra', 'prynulo')

function introduceMessages(): void {
  const hint = ofEdition(hints)
  if (hint) draw('.to-messages', html`${text(hint)}<i class="icon-chevron-down"></i>`)
  showIf(hint !== undefined && isShown(messages), '.to-messages')
  showIf(!hasPlainMap(), `${messages} h2`)
  showIf(isEdition('prynulo'), `${messages} .guide`)
}

export function motionTrackingUnlockContent(): void {
  PL.gaTrackEvent(mapCategory(), 'recording', 'unlock content link')
  find(messages)?.scrollIntoView()
}

export const recordPages = [gaugePage, mapPage, arPage]

export function motionTrackingControlChangeBackground(): Promise<unknown> {
  // Analytics gets the choices in the dialog under these names.
  PL.gaMotionStartOrigin = { category: 'mobile record screen', action: 'change background' }
  return chooseBackground()
}

export function motionTrackingMapSwitchTheme(): Promise<unknown> {
  PL.gaTrackEvent(mapCategory(), 'recording', 'switch theme')
  return chooseTheme()
}

export async function motionTrackingMapSwitchIcon(): Promise<void> {
  PL.gaTrackEvent(mapCategory(), 'recording', 'switch icon')
  if (await switchMarker()) showMarkersStage()
}
