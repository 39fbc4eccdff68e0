import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { fetchOrTell } from '../core/server/fetch-or-tell'
import { address, type ServerReply, tellPlatform } from '../core/server/request'
import { launch } from './engine'

/** The platform's data for the engine: the participant's record, and the characters of the game. */
type ArTargets = { monsters: object[]; student: object }

/** Returns the action that opens the engine with data from the platform in place of a scene's name. */
const openWithRecord =
  (label: string, sceneFor: (targets: ArTargets) => string) => async (): Promise<void> => {
    const url = address('arTargets')
    // "whole" leaves the record as the platform sends it, since the engine reads it, not the app.
    const reply = await fetchOrTell<ServerReply<ArTargets>>(url, { dataType: 'whole' })
    if (!reply) return
    if (!reply.data) return showFailure()
    PL.gaTrackEvent('mobile games', 'games', label)
    launch(sceneFor(reply.data))
  }

const ownRecord = ({ student }: ArTargets) => JSON.stringify(student)

// The first two send the engine the same record; only their labels in analytics differ.
export const loggedInARButton = openWithRecord('ar scanning', ownRecord)
export const loggedInColorARButton = openWithRecord('coloring book', ownRecord)
export const openGameARButton = openWithRecord('drop game', ({ monsters, student }) => {
  // The platform gives points for each started game.
  tellPlatform('sendGamePoints')
  // The engine starts the game if the text begins with "Game".
  return `Game${JSON.stringify({ ...student, monsters })}`
})
