import { appCfg } from '../core/config'
import { isEdition } from '../core/edition/editions'
import type { ConfigEntry } from '../core/edition/settings'
import { address, exchange } from '../core/server/request'
import { within } from '../core/time'

type NoTabletNotice = { review_version?: string | number; notablet_message: string }

/** Returns the address to which the first page redirects. */
export async function findRoute(userAgent: string): Promise<string> {
  // The campaign edition has no login page. The id of its home has the code of another edition.
  if (isEdition('kylmu')) return 'mobile.html#standalone-kylzo'
  if (isPhone(userAgent)) {
    // Apps without pages for phones show those for tablets.
    return appCfg.phone_enabled.toLowerCase() === 'true' ? 'mobile.html#login' : 'tablet.html#login'
  }
  const tabletEnabled = await readSetting('tablet_enabled')
  if (!tabletEnabled || tabletEnabled.config === 'true') return 'tablet.html#login'

  // The notice counts only with a `review_version`, and not in that version, which the stores are reviewing.
  const notice = readNotice(await readSetting('notablet'))
  if (!notice?.review_version || isSameVersion(notice.review_version, appCfg.app_version)) {
    return 'tablet.html#login'
  }
  const query = new URLSearchParams({ notablet_message: notice.notablet_message })
  return `mobile.html?${query}#notablet`
}

/** Whether the device is a phone; desktop browsers and iPods count as tablets. */
function isPhone(userAgent: string): boolean {
  // The first name counts, because an iPod also calls itself "iPhone".
  const device = userAgent.match(/android|iphone|ipad|ipod/i)?.[0].toLowerCase()
  return device === 'iphone' || (device === 'android' && /mobile/i.test(userAgent))
}

/** Loads one setting of the edition; undefined without an answer. */
export async function readSetting(name: string): Promise<ConfigEntry | undefined> {
  const url = address(`doesConfigExist/${name}`)
  // The limit is short, because the screen is empty meanwhile.
  const asking = within(5000, exchange(url, { type: 'GET', dataType: 'json' }))
  const { outcome, body } = (await asking) ?? {}
  return outcome === 'success' ? (body as ConfigEntry) : undefined
}

export function readNotice(setting: ConfigEntry | undefined): NoTabletNotice | undefined {
  try {
    const notice = JSON.parse(setting?.config ?? '')
    return typeof notice.notablet_message === 'string' ? notice : undefined
  } catch {
    return undefined
  }
}

/** Whether two versions have the same numbers: "01.7" is "1.7", but "1.7.0" isn't. */
function isSameVersion(one: string | number, other: string): boolean {
  const numbers = (version: string) =>
    version.split('.').map((part) => (/^\d+$/.test(part) ? Number(part) : Number.NaN))
  const [first, second] = [numbers(String(one)), numbers(other)]
  return first.length === second.length && first.every((part, at) => part === second[at])
}
