import type { TextKey } from '../../strings'
import { appCfg } from '../config'
import { type Content, html, redraw } from '../drawing'
import type { ActionName } from '../pl'
import { debounced } from '../reload'
import { unlessRunning } from '../server/one-step'
import { withValues } from '../server/request'
import { save, toPlatform } from '../server/save'
import { fullName } from '../texts/full-name'
import { labelFor, text } from '../texts/text'

export type Teammate = {
  user_esid: string | number
  first_name?: string | null
  last_name?: string | null
  cheer_count: number
  current_user_cheered?: boolean
}

export const isSelf = ({ user_esid }: Teammate): boolean =>
  String(user_esid) === String(appCfg.user_esid)

type Cheering = {
  /** The selector of the list with a row for each teammate. */
  list: string
  action: ActionName
  /** The text with the number of cheers. */
  words: TextKey
  reload(): unknown
}

/** The cheer buttons of one list, and what sends a cheer. */
export function cheering({ list, action, words, reload }: Cheering) {
  const reloadSoon = debounced(reload)

  function cheerButton(one: Teammate): Content {
    const { user_esid, first_name, last_name, cheer_count, current_user_cheered } = one
    // The action needs no more of the teammate's record, which can be long.
    const values = [{ user_esid, first_name, last_name, cheer_count, current_user_cheered }]
    const label = [words, { '<#>': cheer_count }] as const
    // Nobody can cheer themselves: their own button only shows whether others have.
    const isPressed = isSelf(one) ? cheer_count > 0 : Boolean(current_user_cheered)
    return html`<button
      class="react"
      data-action=${action}
      data-args=${JSON.stringify(values)}
      aria-label=${labelFor(fullName(one), ...label)}
      aria-pressed=${String(isPressed)}
      ?disabled=${isSelf(one)}
    ><i class="icon-party-popper"></i>${text(...label)}</button>`
  }

  /**
   * Sends a cheer to a teammate, or takes it back. The address is built without `address`, because these endpoints
   * don't take its parameter `dataAjax`.
   */
  const sendCheer = (one: Teammate): Promise<void> =>
    unlessRunning(`cheer ${one.user_esid}`, async () => {
      const { user_esid, cheer_count, current_user_cheered: isCheered } = one
      const endpoint = isCheered ? 'removeUserCheer' : 'addUserCheer'
      const url = withValues(`${appCfg.server_url}/${endpoint}`, { user_cheered: user_esid })
      const { outcome, isTaken } = await save({ name: fullName(one), send: toPlatform(url) })
      if (outcome === 'dropped') return
      // After a refusal or a missing answer the list shows what the platform has.
      if (!isTaken) return void (await reload())
      const changed = {
        ...one,
        cheer_count: cheer_count + (isCheered ? -1 : 1),
        current_user_cheered: !isCheered,
      }
      redraw(`${list} [data-row="${user_esid}"] [data-action="${action}"]`, cheerButton(changed))
      reloadSoon()
    })

  return { cheerButton, sendCheer }
}
