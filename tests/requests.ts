import { worker } from '../demo'

export type Sent = { name: string; form: Record<string, string> }

/** Every request that the app sends from now on, with its path at the platform and its form. */
export function recordRequests(): { sent: Sent[]; to(name: string): Sent[] } {
  const sent: Sent[] = []
  worker.events.on('request:start', async ({ request }) => {
    const name = new URL(request.url).pathname.replace('/mobiles/', '')
    const body = await request.clone().text()
    sent.push({ name, form: Object.fromEntries(new URLSearchParams(body)) })
  })
  return { sent, to: (name) => sent.filter((call) => call.name.split('/').includes(name)) }
}
