import { appCfg } from '../config'
import { requestOrTell } from '../server/one-step'
import { withValues } from '../server/request'

/** Encourages somebody, or takes that back. The platform wants these two calls without `dataAjax`. */
export function sendCheer(
  user_cheered: string | number,
  isCheered: boolean,
  goOn: () => unknown,
): Promise<void> {
  const endpoint = isCheered ? 'removeUserCheer' : 'addUserCheer'
  const url = withValues(`${appCfg.server_url}/${endpoint}`, { user_cheered })
  return requestOrTell({ url, type: 'POST' }, goOn)
}
