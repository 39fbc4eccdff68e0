import { delay, HttpResponse, http, passthrough } from 'msw'
import { inLanguageOf } from './language'
import { enterSession } from './state'

const refusal = { en: 'This is refused for now.', fr: 'Ceci est refusé pour le moment.' }

const conditions = {
  ok: () => undefined,
  slow: () => delay(3000),
  refusing: (url: string) => {
    const [, edition] = /\/mobiles\/(\w+)/.exec(url) ?? []
    return HttpResponse.json({
      success: false,
      status: 'failed',
      message: inLanguageOf(edition, refusal),
    })
  },
  expired: () => HttpResponse.json({ success: false, status: 'failed', expiredToken: true }),
  down: () => HttpResponse.error(),
}

let condition: keyof typeof conditions = 'ok'

/** Sets how the platform and all other servers answer from now on. The app's own files always load. */
export function server(next: keyof typeof conditions): void {
  condition = next
}

/**
 * Returns the reply of a server in its current condition, or nothing if the rooms reply as usual. Only the
 * platform has sessions, and texts for refusals.
 */
function answer(url: string) {
  // The rooms' replies are about the person and event of this session.
  enterSession(url)
  const isPlatform = url.includes('/mobiles/')
  if (condition === 'expired' && !isPlatform) return
  return condition === 'refusing' && !isPlatform
    ? new HttpResponse(null, { status: 403 })
    : conditions[condition](url)
}

/**
 * The first handler. The app's own files skip the rooms' replies, because comparing each file with hundreds of
 * them would delay the start. Other requests go on to those replies, unless `answer` has one.
 */
export const serverCondition = http.all('*', ({ request }) =>
  new URL(request.url).origin === location.origin ? passthrough() : answer(request.url),
)

/** The last handler, for requests that no room answers. They go on to the network, and fail there. */
export const unknownCall = http.all('*', ({ request }) => {
  console.error(`No room of the demo answers ${request.method} ${request.url.split('?')[0]}`)
})
