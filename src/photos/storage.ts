import { appCfg } from '../core/config'
import { currentPeriod } from '../core/period'
import { isOnline } from '../core/server/connection'
import { exchange } from '../core/server/request'
import type { Answer } from '../core/server/save'
import { isTooLarge, send } from '../device/http'
import { withoutMetadata } from './film-details'
import type { PhotoReply } from './picture-sending'

/** How long the upload of a video may take, in milliseconds; pictures have the usual limit. */
const filmLimit = 10 * 60_000

/**
 * Returns a unique name for a stored file: the participant's id and the time. Months count from 0, as in the names
 * of files that are stored already.
 */
export function objectName(now = new Date()): string {
  const moment = [
    now.getFullYear(),
    now.getMonth(),
    now.getDate(),
    now.getHours(),
    now.getMinutes(),
    now.getSeconds(),
    now.getMilliseconds(),
  ]
  return [appCfg.user_esid, ...moment].join('_')
}

/** Uploads the picture of a social post. */
export const PostS3Image = (picture: string): Promise<Answer<PhotoReply>> =>
  store('social', objectName(), picture)

/**
 * Uploads a file to the public storage, and returns its address there. `source` is the file's address on the
 * device or a data URL. All pictures go as "image/png", even those in JPEG: browsers recognise them by their
 * content. The upload is given up when the session or event ends.
 */
export async function store(
  bucket: keyof typeof appCfg.storage,
  name: string,
  source: string,
  type = 'image/png',
): Promise<Answer<PhotoReply>> {
  if (!isOnline()) return { outcome: 'not sent' }
  const period = currentPeriod()
  const { address, access_key, policy, signature } = appCfg.storage[bucket]
  const isFilm = type.startsWith('video/')
  const file = await fetch(source)
    .then((reply) => reply.blob())
    .then((content) => (isFilm ? withoutMetadata(content) : content))
    .catch(() => undefined)
  if (!file) return { outcome: 'refused' }

  const form = new FormData()
  form.append('key', name)
  form.append('AWSAccessKeyId', access_key)
  form.append('acl', 'public-read')
  form.append('policy', policy)
  form.append('signature', signature)
  form.append('Content-Type', type)
  // The file has to be the last field, because the storage ignores what follows it.
  form.append('file', new Blob([file], { type }), name)

  if (isTooLarge(file)) return storeLarge(address, form, name, period)
  const request = { type: 'POST', form, silent: true, signal: period }
  const limit = isFilm ? filmLimit : undefined
  const { outcome, headers, body } = await exchange(address, request, limit)
  if (period.aborted) return { outcome: 'dropped' }
  // The storage confirms with an empty body, and refuses with XML. Anything else is from another server, such as
  // a network's sign-in page, so the outcome is unknown.
  if (outcome === 'error' && /<Error>/.test(String(body))) return { outcome: 'refused' }
  if (outcome !== 'success' || body !== '') return { outcome: 'unanswered' }
  // Odd, but kept: iPhones take the file's address from the storage's answer, and Android makes it of the name.
  const fromStorage = appCfg.mobileOS === 'android' ? undefined : headers?.get('Location')
  return { outcome: 'taken', reply: { data: fromStorage || address + name } }
}

/**
 * Uploads a video too large for the native bridge. The answer can't be read, so a second request looks for the
 * video.
 */
async function storeLarge(
  address: string,
  body: FormData,
  name: string,
  signal: AbortSignal,
): Promise<Answer<PhotoReply>> {
  const data = address + name
  try {
    await send(address, { method: 'POST', mode: 'no-cors', body, signal }, filmLimit)
    const { ok, headers } = await send(data, { method: 'HEAD', signal }, 60_000)
    if (!ok) return { outcome: 'refused' }
    // A network's sign-in page would answer, too, but not with a video.
    const isThere = headers.get('Content-Type')?.startsWith('video/')
    return isThere ? { outcome: 'taken', reply: { data } } : { outcome: 'unanswered' }
  } catch {
    return { outcome: signal.aborted ? 'dropped' : 'unanswered' }
  }
}
