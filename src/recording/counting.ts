import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { tellPlatform } from '../core/server/request'
import { localFigure } from '../core/texts/numbers'
import { plain } from '../core/texts/text'
import { device } from '../device/device'
import { metresPerMile, type Position, position } from '../device/position'
import { steps } from '../device/steps'
import { motionArChangeCheck } from './ar-milestones'
import { playMotionAudioMP3Check } from './checkpoints'
import { motionMapChangeCheck } from './course'
import { distance } from './distance'
import { amountText, metric, showFigure } from './metric'
import { lookForLoss, watchForLoss } from './position-loss'
import { keepProgress } from './saved-progress'

let stopCounting = () => {}
/** The position from which the next distance is measured. */
let last: Position | undefined
/** The number of moves from one position to the next since the start of the recording. */
let moves = 0
/** The steps since `startCounting` that are already in the recorded amount. */
let countedSteps = 0

/** The number of first moves that don't count, because a device needs a few positions to find the exact place. */
const roughFixes = 5

/** The accuracy in metres from which a position is ignored, because it may be miles off. */
const roughest = 100

/** Begins to count after a start or a pause; the distance covered during the pause doesn't count. */
export function startCounting(): void {
  endCounting()
  const notice = { title: appCfg.app_title, text: plain('motion_tracking_control_header') }
  // Without `watchForLoss` below, `lookForLoss` tells nothing: steps and time count without a position.
  const options = { onLoss: lookForLoss, staysAwake: true }
  // The position is watched for steps too, because that keeps the app running while the phone is locked.
  const ends = [position.watchInBackground(notice, countPosition, options)]
  if (PL.tracking_type === 'pedometer') ends.push(steps.watch(countSteps))
  else if (metric() !== 'duration') ends.push(watchForLoss())
  stopCounting = () => {
    for (const end of ends) end()
  }
}

export function endCounting(): void {
  stopCounting()
  stopCounting = () => {}
  last = undefined
  PL.latitude = PL.longitude = undefined
  countedSteps = 0
}

/** Ignores the first moves again: for a new recording, not after a pause. */
export function forgetPositions(): void {
  moves = 0
}

function countPosition(here: Position): void {
  if (PL.motionPause) return
  PL.latitude = here.latitude
  PL.longitude = here.longitude
  // `add`, which stores the progress otherwise, isn't called when only the time counts.
  if (metric() === 'duration') keepProgress()
  if ((here.accuracy ?? 0) > roughest) return
  const metres =
    last && distance(last.latitude, last.longitude, here.latitude, here.longitude) * metresPerMile
  // An iPhone reports its position each second. While people rest, the small differences would add up.
  if (metres !== undefined && metres < 1) return
  last = here
  const metresPerUnit = { miles: metresPerMile, km: 1000 }[metric() as string]
  if (!metres || !metresPerUnit || PL.tracking_type !== 'location') return
  if (++moves <= roughFixes) return
  add(metres / metresPerUnit)
  motionDetailTracking(here, metres / metresPerUnit)
}

/** The number of steps in one unit of the event's metric. An unknown metric counts like miles. */
const stepsIn: Record<string, number> = { steps: 1, km: 1250, miles: 2000 }

/** Adds the new steps; `count` has all since `startCounting`. */
function countSteps(count: number): void {
  if (PL.motionPause || !(count > 0)) return
  const newSteps = count - countedSteps
  countedSteps = count
  if (metric() !== 'duration' && newSteps > 0) add(newSteps / (stepsIn[metric()] ?? stepsIn.miles))
}

/** Adds to the recorded amount, and shows what that unlocks. */
function add(increment: number): void {
  PL.motionAmountTracked += increment
  // Stored here too, because the phone may stop timers while it is locked.
  keepProgress()
  showAmount()
  const amount = PL.motionAmountTracked
  if (PL.motion_custom_map) motionMapChangeCheck(amount)
  else if (PL.motion_ar_enabled) motionArChangeCheck(amount)
  playMotionAudioMP3Check(amount)
}

export function showAmount(): void {
  showFigure('.record .amount', localFigure(amountText(PL.motionAmountTracked)))
}

/** Sends each position to the platform, if the event asks for those of this participant or of all. */
function motionDetailTracking({ latitude, longitude }: Position, increment: number): void {
  const wanted = PL.motionTrackingConsId
  if (!wanted || !['ALL', appCfg.user_esid].includes(wanted)) return
  tellPlatform('insertMotionDetails', {
    vendor: device.platform,
    latitude,
    longitude,
    distance: increment,
    total_distance: PL.motionAmountTracked,
    // 0 means that positions also come while the app is in the background.
    plugin_number: 0,
  })
}
