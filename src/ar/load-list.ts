import { type Content, draw } from '../core/drawing'
import { failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'

/** Loads a list from the platform and draws it at `place`; after a failure, the list drawn before stays. */
export async function loadList<Reply extends object>(
  endpoint: string,
  place: string,
  contentOf: (reply: Reply) => Content,
): Promise<void> {
  // Shows only if the list has no rows yet.
  showInPlaceOfList(place, loadingNotice())
  const url = address(endpoint)
  const { reply, outcome } = await fetchReply<Reply & ServerReply>(url, { silent: true })
  if (reply && !isRefused(reply)) draw(place, contentOf(reply))
  else if (outcome !== 'dropped') {
    showInPlaceOfList(
      place,
      failureNotice(() => loadList(endpoint, place, contentOf)),
    )
  }
}
