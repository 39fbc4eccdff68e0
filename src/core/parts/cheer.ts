import { appCfg } from '../config'
import { withValues } from '../server/request'
import { save, toPlatform } from '../server/save'

type Teammate = {
  user_esid: string | number
  first_name?: string | null
  last_name?: string | null
  current_user_cheered?: boolean
}

/** What the button beside a teammate hands over. */
export const cheerFor = (one: Teammate): string =>
  JSON.stringify([
    one.user_esid,
    Boolean(one.current_user_cheered),
    [one.first_name, one.last_name].join(' '),
  ])

/** Encourages somebody, or takes that back. The platform wants these two calls without `dataAjax`. */
export function sendCheer(
  user_cheered: string | number,
  isCheered: boolean,
  name: string,
): Promise<unknown> {
  const endpoint = isCheered ? 'removeUserCheer' : 'addUserCheer'
  const url = withValues(`${appCfg.server_url}/${endpoint}`, { user_cheered })
  return save({ name, send: toPlatform(url) })
}
