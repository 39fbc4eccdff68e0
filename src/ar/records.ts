import { whileOpen } from '../core/pages'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { address, ajaxRequest, type ServerReply } from '../core/server/request'
import { launch } from './engine'

/** What the platform keeps for the engine: the participant's record, and the characters of the game. */
type ArTargets = { monsters: object[]; student: object }

const openWithRecord =
  (label: string, sceneFor: (targets: ArTargets) => string) => async (): Promise<void> => {
    const isOpen = whileOpen()
    await ajaxRequest<ServerReply<ArTargets>>({
      url: address('arTargets'),
      type: 'GET',
      dataType: 'json',
      success({ data }) {
        if (!data) return failureBox()
        if (!isOpen()) return
        PL.gaTrackEvent('mobile games', 'games', label)
        launch(sceneFor(data))
      },
      error: () => failureBox(),
    })
  }

const ownRecord = ({ student }: ArTargets) => JSON.stringify(student)

export const loggedInARButton = openWithRecord('ar scanning', ownRecord)
export const loggedInColorARButton = openWithRecord('coloring book', ownRecord)
export const openGameARButton = openWithRecord('drop game', ({ monsters, student }) => {
  sendGamePoints()
  return `Game${JSON.stringify({ ...student, monsters })}`
})

function sendGamePoints(): void {
  ajaxRequest({ url: address('sendGamePoints'), type: 'POST', silent: true })
}
