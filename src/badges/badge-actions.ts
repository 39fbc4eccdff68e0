import { openInBrowser } from '../core/links/links'
import { donationForm } from '../core/links/source'
import type { PageName } from '../core/page-names'
import { hasPage, openPage } from '../core/pages'
import { playFilm } from '../core/parts/film'
import { PL } from '../core/pl'

const pages = new Map<string, PageName>([
  ['MOTION', 'get-active'],
  ['SENDMESSAGES', 'base-messages'],
  ['THANKDONORS', 'base-fundraise'],
  ['PERSONALPAGE', 'general-pages'],
  ['MAKEDONATION', 'base-fundraise'],
])

/**
 * Returns what the button of a badge does. Its code names a page or a step of the app, or is a link; with
 * `group`, a tap on the link also adds the participant to that group. Undefined without a code, or if this build
 * lacks the page.
 */
export function badgeAction(
  code: string | null | undefined,
  { group, film }: { group?: number | null; film?: string } = {},
): (() => void) | undefined {
  if (!code) return undefined
  const page = pages.get(code)
  if (page) return hasPage(page) ? () => openPageFor(code, page) : undefined
  // Odd, but kept: the form gets the purpose for gifts from others ("Clct"), not that for one's own ("Self").
  if (code === 'PERSONALDONATION') return () => openInBrowser(donationForm('Clct'))
  if (code === 'VIDEO') return film ? () => playFilm(film) : undefined
  // All other codes are links.
  return () => PL.customHomeBadgeClick(code, group)
}

function openPageFor(code: string, page: PageName): void {
  // Opens the fundraising page with its form for donations.
  PL.routeEnterDonations = code === 'MAKEDONATION'
  openPage(page)
}
