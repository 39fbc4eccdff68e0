import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { exchange, renewSession } from '../core/server/request'
import { on } from '../device/events'
import type { LoginRequest } from './sign-in'

const minute = 60_000
const idleLimit = 60
/** Odd, but kept: each of these puts off the next renewal. */
const inputEvents = ['mousedown', 'mousemove', 'keydown', 'scroll', 'touchstart']

let timer: ReturnType<typeof setInterval> | undefined
let idleMinutes = 0

/** Keeps the session open until the sign-out: renews it after each hour without input, and at each return. */
export function keepAlive(request: LoginRequest): void {
  PL.refresh_post_data = request
  endWatch()
  timer = setInterval(tick, minute)
  for (const event of inputEvents) document.addEventListener(event, resetIdleTime, true)
  // This listener is never removed: after a sign-out it does nothing, and the next sign-in adds no second one.
  on('resume', renew)
}

function endWatch(): void {
  clearInterval(timer)
  for (const event of inputEvents) document.removeEventListener(event, resetIdleTime, true)
  resetIdleTime()
}

function resetIdleTime(): void {
  idleMinutes = 0
}

function tick(): void {
  // A sign-out removes the data of the sign-in, and with them the reason to watch.
  if (!PL.refresh_post_data) endWatch()
  else if (++idleMinutes >= idleLimit) renew()
}

function renew(): void {
  resetIdleTime()
  if (!PL.refresh_post_data) return
  // Requests that the platform refuses meanwhile are repeated after the renewal.
  renewSession(() => {
    const form = { type: 'POST', data: PL.refresh_post_data }
    return exchange(`${appCfg.server_url}/loginKeepAlive`, form, 15_000)
  })
}
