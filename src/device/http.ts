import { Capacitor, CapacitorHttp } from '@capacitor/core'
import { inBase64 } from './base64'

/**
 * Works like `fetch`, with a timeout in milliseconds. On a phone the request is sent by the device, not the web
 * view, which withholds replies of servers without CORS headers for the app.
 */
export function send(url: string, options: RequestInit, limit: number): Promise<Response> {
  // Joins the two signals, because older web views lack `AbortSignal.any`.
  const ending = new AbortController()
  for (const end of [AbortSignal.timeout(limit), options.signal]) {
    end?.addEventListener('abort', () => ending.abort(end.reason))
  }
  const { signal } = ending
  // "no-cors" is the mode of files that are too large for the device's own requests, see `isTooLarge`.
  if (!Capacitor.isNativePlatform() || options.mode === 'no-cors') {
    return fetch(url, { ...options, signal })
  }
  const isOver = new Promise<never>((_, reject) => {
    signal.addEventListener('abort', () => reject(signal.reason))
  })
  return Promise.race([sendFromDevice(new Request(url, options), limit), isOver])
}

async function sendFromDevice(request: Request, limit: number): Promise<Response> {
  const { status, headers, data } = await CapacitorHttp.request({
    url: request.url,
    method: request.method,
    headers: Object.fromEntries(request.headers),
    // Sends the body as bytes, because the plugin's own forms lose fields of the same name.
    ...(!['GET', 'HEAD'].includes(request.method) && {
      data: await inBase64(await request.blob()),
      dataType: 'file',
    }),
    // These timeouts begin again with each received part; they only close unused connections.
    connectTimeout: limit,
    readTimeout: limit,
  })
  // On phones the patched plugin returns text. In tests its web version runs, which has parsed JSON already.
  const body = typeof data === 'string' ? data : JSON.stringify(data)
  return new Response(status === 204 ? null : body, { status, headers })
}

/**
 * Returns whether a file is too large for `sendFromDevice`, which holds it in memory as text. The web view can
 * send it, but without reading the reply.
 */
export const isTooLarge = (file: Blob): boolean =>
  Capacitor.isNativePlatform() && file.size > 16 * 1024 ** 2

/** Downloads a file, even from servers without CORS headers for the app. */
export async function download(url: string): Promise<Blob> {
  if (!Capacitor.isNativePlatform()) return (await fetch(url)).blob()
  const { headers, data } = await CapacitorHttp.get({ url, responseType: 'blob' })
  const type = headers['Content-Type'] ?? headers['content-type'] ?? ''
  return (await fetch(`data:${type};base64,${data}`)).blob()
}
