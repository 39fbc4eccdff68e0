import { appCfg } from '../config'
import { once } from '../server/one-step'
import { withValues } from '../server/request'
import { save, toPlatform } from '../server/save'

type Teammate = {
  user_esid: string | number
  first_name?: string | null
  last_name?: string | null
  current_user_cheered?: boolean
}

export const nameOf = ({ first_name, last_name }: Teammate): string =>
  [first_name, last_name].join(' ')

/** What the button beside a teammate hands over. */
export const cheerFor = (one: Teammate): string =>
  JSON.stringify([one.user_esid, Boolean(one.current_user_cheered), nameOf(one)])

export type Cheer = [user_cheered: string | number, isCheered: boolean, name: string]

/**
 * Encourages somebody, or takes that back; then `reload` shows what the platform has. Who cheers several
 * need not wait for each. The platform wants these two calls without `dataAjax`.
 */
export function sendCheer(cheer: Cheer, reload: () => unknown): Promise<void> {
  const [user_cheered, isCheered, name] = cheer
  return once(`cheer ${user_cheered}`, async () => {
    const endpoint = isCheered ? 'removeUserCheer' : 'addUserCheer'
    const url = withValues(`${appCfg.server_url}/${endpoint}`, { user_cheered })
    const { outcome } = await save({ name, send: toPlatform(url) })
    if (outcome !== 'dropped') await reload()
  })
}
