import findEvent from './find-event.html?raw'
import { depositState } from './state'

export const deposit = {
  state: depositState,
  pages: [{ id: 'check-deposit-admin-find-event', markup: findEvent }],
}
