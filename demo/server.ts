import { delay, HttpResponse, http } from 'msw'

const conditions = {
  ok: () => undefined,
  slow: () => delay(3000),
  refusing: () =>
    HttpResponse.json({ success: false, status: 'failed', message: 'This is refused for now.' }),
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
  const isPlatform = url.includes('/mobiles/')
  if (condition === 'expired' && !isPlatform) return
  return condition === 'refusing' && !isPlatform
    ? new HttpResponse(null, { status: 403 })
    : conditions[condition]()
}

/** Comes first: without an answer of its own the request goes on to the rooms' replies. */
export const serverCondition = http.all(
  ({ request }) => condition !== 'ok' && new URL(request.url).origin !== location.origin,
  ({ request }) => answer(request.url),
)
