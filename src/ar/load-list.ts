import { type Content, draw, find } from '../core/drawing'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { loadQuietly } from '../core/server/load-record'
import { isRefused, type ServerReply } from '../core/server/request'

/** Draws what the platform sends into its place; when nothing comes, what stood there stays. */
export async function loadList<Reply extends object>(
  endpoint: string,
  place: string,
  contentOf: (reply: Reply) => Content,
): Promise<void> {
  const isListed = find(place)?.querySelector(':scope > :not(.empty, .pl-ui-loader)')
  if (!isListed) draw(place, loadingNotice())
  let isDrawn = false
  const outcome = await loadQuietly<Reply & ServerReply>(endpoint, (reply) => {
    if (isRefused(reply)) return
    draw(place, contentOf(reply))
    isDrawn = true
  })
  if (!isDrawn && outcome !== 'dropped' && !isListed) {
    draw(
      place,
      failureNotice(() => loadList(endpoint, place, contentOf)),
    )
  }
}
