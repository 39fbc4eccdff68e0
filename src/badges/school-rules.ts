import { find } from '../core/drawing'
import { isSchoolEdition } from '../core/edition/editions'
import { currentPage, hasPage } from '../core/pages'
import { PL } from '../core/pl'
import { plain } from '../core/texts/text'
import type { BadgeSummary } from './badge-summary'

/** In school editions the reply with the badges also tells who is a coordinator, and the kind of the event. */
export function applySchoolRules({ is_coordinator, event_type, data }: BadgeSummary): void {
  if (!isSchoolEdition()) return
  const isCoordinator = is_coordinator === true
  // Only coordinators get the section of their school.
  PL.showTeam(isCoordinator)
  // Shows the other controls that people's roles allow, on all pages.
  PL.offerByRole()
  // "Instant" gifts are those that coordinators hand out at school; `instantType` is the school's set of them.
  PL.isInstant = data?.instant ?? PL.isInstant
  PL.instantType = data?.instant_type ?? PL.instantType
  PL.showOrHideInstant()
  offerEventTypes(event_type)
  if (isCoordinator) openSchoolTeam()
}

/** Preselects the school's kind of event, jumping or hoops, in the form that adds a student. */
function offerEventTypes(type: string | undefined): void {
  // The platform's codes for the kinds of events
  const isJump = type === 'lupr'
  const isHoops = type === 'tosq'
  const jump = find<HTMLInputElement>('#eventTypeJump')
  const hoops = find<HTMLInputElement>('#eventTypeHoops')
  if (jump) jump.defaultChecked = isJump
  if (hoops) hoops.defaultChecked = isHoops
  // Only jumping events have shirts in the smallest size.
  if (isJump || isHoops) offerSmallestShirt(isJump)
}

function offerSmallestShirt(isOffered: boolean): void {
  const size = 'Youth Small'
  const sizes = find<HTMLSelectElement>('#imported_shirt')
  const smallest = sizes?.querySelector(`option[value="${size}"]`)
  if (!isOffered) smallest?.remove()
  // The first option is the empty one.
  else if (!smallest) sizes?.add(new Option(plain('shirt_youth_small'), size), 1)
}

/** Opens the school's page for coordinators, once after each sign-in. */
function openSchoolTeam(): void {
  if (!PL.loginFirstTime || currentPage() !== 'home' || !hasPage('qmr-team')) return
  PL.loginFirstTime = false
  PL.changePage('#qmr-team')
}
