import { type Content, draw, find } from '../core/drawing'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'

/** Draws what the platform sends into its place; when nothing comes, what stood there stays. */
export async function loadList<Reply extends object>(
  endpoint: string,
  place: string,
  contentOf: (reply: Reply) => Content,
): Promise<void> {
  const isListed = find(place)?.querySelector(':scope > :not(.empty, .pl-ui-loader)')
  if (!isListed) draw(place, loadingNotice())
  const url = address(endpoint)
  const { reply, outcome } = await fetchReply<Reply & ServerReply>(url, { silent: true })
  if (reply && !isRefused(reply)) draw(place, contentOf(reply))
  else if (outcome !== 'dropped' && !isListed) {
    draw(
      place,
      failureNotice(() => loadList(endpoint, place, contentOf)),
    )
  }
}
