import { PL } from '../core/pl'
import { address, ajaxRequest } from '../core/request'

export async function getFundraisingProgress(options: {
  pagename?: string
  callback?: () => void
}): Promise<void> {
  await ajaxRequest({
    url: address('myFundraising'),
    type: 'GET',
    dataType: 'json',
    success: () => PL.triggerSuccess(options),
  })
}
