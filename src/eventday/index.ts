import type { Room } from '../core/pl'
import {
  adminCheckinLoadMore,
  adminCheckinParticipant,
  findParticipant,
  searchCheckinParticipants,
  sortCheckinParticipants,
} from './find-participant'
import { forgetParticipants, readFile } from './offline-list'
import { registerQRScan } from './scan'
import { checkInUser, collapseSelfCheckin, expandSelfCheckin, selfCheckin } from './self-check-in'
import { eventdayState } from './state'
import { sendCheckins, sendUnkept, syncAnew } from './sync'
import { stopTracking, trackParticipantGetData } from './tracking'
import {
  exitParticipantTracking,
  openParticipantUrl,
  trackingMap,
  trackParticipant,
} from './tracking-map'
import {
  collapseVolunteerBeforeEventDay,
  collapseVolunteerOnEventDay,
  expandVolunteerBeforeEventDay,
  expandVolunteerOnEventDay,
  volunteerBeforeEventDay,
  volunteerOnEventDay,
} from './volunteer-cards'
import {
  eventDayPreparation,
  homePageStartEventDayCheckin,
  leaveCheckinOptions,
  openCheckinOptions,
  volunteerOptions,
} from './volunteer-options'
import { displayVolunteerCheckinLogic, offerVolunteerCards } from './volunteer-status'

/** The day of the event: check-in by volunteers or by participants themselves, and a map for spectators. */
export const eventday = {
  state: eventdayState,
  pages: [volunteerOptions, findParticipant, trackingMap],
  cards: {
    volunteerBeforeEventDay,
    volunteerOnEventDay,
    selfCheckin,
    eventDayPreparation,
  },
  homeSteps: [{ prepare: offerVolunteerCards }],
  operations: {
    displayVolunteerCheckinLogic,
    forgetParticipants,
    readFile,
    sendCheckins,
    sendUnkept,
    stopTracking,
    // The room `account` calls it after a registration, which a running sync may not include.
    syncParticipants: syncAnew,
    trackParticipantGetData,
  },
  actions: {
    adminCheckinLoadMore,
    adminCheckinParticipant,
    checkInUser,
    collapseSelfCheckin,
    collapseVolunteerBeforeEventDay,
    collapseVolunteerOnEventDay,
    exitParticipantTracking,
    expandSelfCheckin,
    expandVolunteerBeforeEventDay,
    expandVolunteerOnEventDay,
    homePageStartEventDayCheckin,
    leaveCheckinOptions,
    openCheckinOptions,
    openParticipantUrl,
    registerQRScan,
    searchCheckinParticipants,
    sortCheckinParticipants,
    trackParticipant,
  },
} satisfies Room
