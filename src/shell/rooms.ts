import { appCfg } from '../core/config'
import { find } from '../core/drawing'
import { addPages, removeDeadLinks } from '../core/pages'
import { assemble, type Room } from '../core/pl'
import { allowActions } from './taps'
import { updateLanguage } from './texts'

/** Brings rooms into the app, with their pages, operations and actions. */
export function enter(rooms: Room[]): void {
  assemble(rooms)
  allowActions(rooms)
  const isPhone = appCfg.app_mode === 'mobile'
  const pages = rooms.flatMap((room) => room.pages ?? [])
  addPages(
    find('#main_content_div') as HTMLElement,
    pages.filter((page) => isPhone || !page.phoneOnly),
  )
  removeDeadLinks()
  updateLanguage()
}

let loading: Promise<boolean> | undefined

/** Answers, once they are loaded, whether the rooms behind the sign-in are there. */
export function loadRooms(): Promise<boolean> {
  loading ??= import('./later-rooms').then(
    ({ laterRooms }) => {
      enter(laterRooms)
      return true
    },
    () => {
      // The next one who asks tries again.
      loading = undefined
      return false
    },
  )
  return loading
}
