import { appCfg } from '../core/config'
import { displayMsg, tellProblem } from '../core/dialogs/dialogs'
import { backEnd } from '../core/edition/back-end'
import { fillLink, openInBrowser } from '../core/links/links'
import { withSource } from '../core/links/source'
import { whileOpen } from '../core/pages'
import { facebookPost, loadFeed } from '../core/parts/share-feeds'
import { PL } from '../core/pl'
import { showFailure } from '../core/server/connection'
import { showLoaderUntil } from '../core/server/loader'
import { text } from '../core/texts/text'
import { clipboard } from '../device/clipboard'
import type { TextKey } from '../strings'
import { type Owner, report } from './owners'
import { loadLink } from './page-links'

/**
 * Whether the app uses the links that people have chosen for their pages, or the standard ones. Odd, but kept:
 * with Rallybound people can choose a link, too, but the app uses the standard one.
 */
const usesChosenLinks = () => !['DonorDriveClass', 'RallyboundClass'].includes(backEnd() ?? '')

/** Returns the link of a page, and loads it if it is missing. Repeats that if another request has taken over. */
async function chosenLink(owner: Owner): Promise<string | undefined> {
  const isOpen = whileOpen()
  const linkInMemory = () => PL[`${owner}PageLink`]
  const outcome = linkInMemory() ? 'success' : await showLoaderUntil(loadLink(owner))
  return outcome === 'dropped' && isOpen() ? chosenLink(owner) : linkInMemory()
}

/**
 * The standard link of a page, which may have placeholders; companies have no such link. The preview of the
 * personal page always opens this one, which needs no loading.
 */
const standardLink = (owner: 'personal' | 'team') => appCfg.urls[`${owner}_page`]

/** Tells the back end, in the placeholder that `withSource` fills, that a link leads to a fundraising page. */
const purpose = 'ppage'

export async function previewPage(owner: Owner): Promise<void> {
  report(owner, 'preview page')
  const isOpen = whileOpen()
  const isChosen = owner === 'company' || (owner === 'team' && usesChosenLinks())
  const link = isChosen ? await chosenLink(owner) : standardLink(owner)
  if (!isOpen()) return
  // `openInBrowser` also fills the link's other placeholders.
  if (link) openInBrowser(withSource(link, purpose))
  else showFailure()
}

const copied: Record<Owner, { title: TextKey; message: TextKey }> = {
  personal: {
    title: 'mobile_personal_page_copy_url_title',
    message: 'mobile_personal_page_copy_url_prompt',
  },
  team: {
    title: 'mobile_base_pages_team_copy_url_title',
    message: 'mobile_base_pages_team_copy_url_prompt',
  },
  company: {
    title: 'mobile_base_pages_company_copy_url_title',
    message: 'mobile_base_pages_company_copy_url_prompt',
  },
}

export async function copyPageLink(owner: Owner): Promise<void> {
  report(owner, 'copy page link')
  const isOpen = whileOpen()
  const isChosen = owner === 'company' || usesChosenLinks()
  // A chosen link has no placeholders.
  const link = isChosen
    ? await chosenLink(owner)
    : fillLink(withSource(standardLink(owner) ?? '', purpose))
  if (!isOpen()) return
  if (!link) return showFailure()
  if (!(await clipboard.write(link))) return tellProblem('link_not_copied')
  displayMsg(text(copied[owner].message), text(copied[owner].title), text('close_text'))
}

const feeds = { personal: 'share_my_page', team: 'share_my_page_team' }

export async function sharePage(owner: 'personal' | 'team'): Promise<void> {
  report(owner, 'share page')
  const isOpen = whileOpen()
  const feed = await loadFeed(
    {
      feedname: feeds[owner],
      // Odd, but kept: only the request for the personal page has `wildcard=0`.
      wildcard: owner === 'personal' ? 0 : undefined,
      product: appCfg.app_mode,
    },
    () => sharePage(owner),
    () => displayMsg(text('share_page_missing'), text('notice'), text('ok_text')),
  )
  if (feed && isOpen()) await PL.shareFacebookFeed(facebookPost(feed))
}
