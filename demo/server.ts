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

/** How the platform and all other servers answer from now on; the app's own files always come. */
export function server(next: keyof typeof conditions): void {
  condition = next
}

/** Only the platform ends its sessions, and tells a refusal in its own words. */
function answer(url: string) {
  enterSession(url)
  const isPlatform = url.includes('/mobiles/')
  if (condition === 'expired' && !isPlatform) return
  return condition === 'refusing' && !isPlatform
    ? new HttpResponse(null, { status: 403 })
    : conditions[condition](url)
}

/**
 * Comes first: the app's own files go past all replies, for to compare each with hundreds of them delays
 * the start. Without an answer of its own any other request goes on to the rooms' replies.
 */
export const serverCondition = http.all('*', ({ request }) =>
  new URL(request.url).origin === location.origin ? passthrough() : answer(request.url),
)

/** Comes last, for what no room answers: it goes on to the network, and fails there. */
export const unknownCall = http.all('*', ({ request }) => {
  console.error(`No room of the demo answers ${request.method} ${request.url.split('?')[0]}`)
})
