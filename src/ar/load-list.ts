import { type Content, draw, find } from '../core/drawing'
import { loadQuietly } from '../core/load-record'
import { failureNotice } from '../core/notice'
import { hasFailed } from '../core/request'

/** Draws what the platform sends into its place; when nothing comes, what stood there stays. */
export async function loadList<Reply>(
  endpoint: string,
  place: string,
  contentOf: (reply: Reply) => Content,
): Promise<void> {
  const outcome = await loadQuietly<Reply>(endpoint, (reply) => draw(place, contentOf(reply)))
  if (hasFailed(outcome) && !find(place)?.childElementCount) {
    draw(
      place,
      failureNotice(() => loadList(endpoint, place, contentOf)),
    )
  }
}
