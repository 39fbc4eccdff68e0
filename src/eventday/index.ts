import { eventdayState } from './state'
import { stopTracking, trackParticipantGetData, trackParticipantSendData } from './tracking'
import { readFile } from './volunteer-file'
import volunteerOptions from './volunteer-options.html?raw'

export const eventday = {
  state: eventdayState,
  pages: [{ id: 'volunteer-event-day-options', markup: volunteerOptions }],
  operations: { readFile, stopTracking, trackParticipantGetData, trackParticipantSendData },
}
