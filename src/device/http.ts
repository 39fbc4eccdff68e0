import { Capacitor, CapacitorHttp } from '@capacitor/core'
import { inBase64 } from './base64'

/**
 * `fetch` with a time limit, beside a signal of its caller. A device's web view withholds the replies of
 * servers that don't name the app's own origin as allowed: there the device itself makes the call.
 */
export function send(url: string, options: RequestInit, limit: number): Promise<Response> {
  const ending = new AbortController()
  for (const end of [AbortSignal.timeout(limit), options.signal]) {
    end?.addEventListener('abort', () => ending.abort(end.reason))
  }
  const { signal } = ending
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
    // The device's own forms lose repeated fields: it gets the bytes that a browser would send.
    ...(!['GET', 'HEAD'].includes(request.method) && {
      data: await inBase64(await request.blob()),
      dataType: 'file',
    }),
    // These start anew with each part that arrives, and only free the connection.
    connectTimeout: limit,
    readTimeout: limit,
  })
  // The plugin's part for browsers, which tests meet, has parsed JSON already.
  const body = typeof data === 'string' ? data : JSON.stringify(data)
  return new Response(status === 204 ? null : body, { status, headers })
}

/**
 * A device takes what it sends as one text in memory, where a film of half a minute has no room. The web
 * view sends that by itself, but doesn't hear the answer.
 */
export const isTooLarge = (file: Blob): boolean =>
  Capacitor.isNativePlatform() && file.size > 16 * 1024 ** 2

/** A file's bytes, such as those of a picture, also from such servers. */
export async function download(url: string): Promise<Blob> {
  if (!Capacitor.isNativePlatform()) return (await fetch(url)).blob()
  const { headers, data } = await CapacitorHttp.get({ url, responseType: 'blob' })
  const type = headers['Content-Type'] ?? headers['content-type'] ?? ''
  return (await fetch(`data:${type};base64,${data}`)).blob()
}
