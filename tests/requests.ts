import { vi } from 'vitest'

/** `name` is the path after "/mobiles/", for example "halden/getStrings". */
type Sent = { name: string; form: Record<string, string> }

/** Records every request that the app sends from now on. Each is listed before its reply arrives. */
export function recordRequests() {
  const sent: Sent[] = []
  let unanswered = 0
  const send = window.fetch
  window.fetch = (url, options) => {
    const name = new URL(String(url), location.href).pathname.replace('/mobiles/', '')
    const form = new URLSearchParams((options?.body ?? '') as URLSearchParams | string)
    sent.push({ name, form: Object.fromEntries(form) })
    unanswered++
    return send(url, options).finally(() => unanswered--)
  }
  return {
    sent,
    /** Returns the requests of a call, whose name stands between the edition and any ids in the path. */
    to: (name: string) => sent.filter((call) => call.name.split('/').includes(name)),
    allAnswered: () => vi.waitUntil(() => unanswered === 0),
  }
}
