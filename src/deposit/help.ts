import { appCfg, platformUrl } from '../core/config'
import { draw, find } from '../core/drawing'
import { currentPage, type Page, turnBack } from '../core/pages'
import { failureNotice } from '../core/parts/notice'
import { currentPeriod } from '../core/period'
import { PL } from '../core/pl'
import { exchange, fresh } from '../core/server/request'
import { cleaned } from '../core/texts/outside-markup'
import { hasBegun } from './deposit-pages'
import { report, staffCategory } from './report'

/** The title of a page, with a button that opens the help. */
export const titleWithHelp = (title: string, subtitle: string): string => `
  <div class="head">
    <h1 langId="${title}"></h1>
    <button class="icon-button" data-action="showCheckHelp" langLabel="check_deposit_help"><i
        class="icon-circle-help"></i></button>
  </div>
  <p class="sub" langId="${subtitle}"></p>`

/** The page with the charity's own instructions for checks. */
export const helpPage: Page = {
  id: 'check-deposit-help',
  withoutBars: true,
  mayOpen: hasBegun,
  markup: `
    <header class="page-header">
      <button class="back" data-action="closeCheckHelp" langLabel="mobile_modal_close"></button>
      <h1 langId="check_deposit_help"></h1>
    </header>
    <article id="checkDepositHelpContent" class="card prose"></article>`,
  beforeShow() {
    // The help loads before the deposit begins; if that has failed, people can try again here.
    if (find('#checkDepositHelpContent')?.childElementCount === 0) {
      draw('#checkDepositHelpContent', failureNotice(loadCheckHelpContent))
    }
  },
}

/**
 * The server's default page, which it sends if the charity has no instructions there. Some servers write two
 * blanks before "Server".
 */
const defaultPage = /Welcome to Pledora (Stage | )?Server/

export async function loadCheckHelpContent(): Promise<void> {
  const period = currentPeriod()
  const charityPage = platformUrl(
    `/applications/${encodeURIComponent(appCfg.app_name)}/mobile/checkprocessing/checkprocessing.html`,
  )
  const content = (await read(charityPage)) ?? (await read(appCfg.check_help))
  // The next event may belong to another charity, with other instructions.
  if (content && !period.aborted) draw('#checkDepositHelpContent', cleaned(content))
}

async function read(page: string): Promise<string | undefined> {
  if (!page) return
  const { outcome, body } = await exchange(fresh(page), { type: 'GET', dataType: 'html' })
  const isContent = outcome === 'success' && !defaultPage.test(String(body))
  return isContent ? String(body) : undefined
}

/** What analytics gets for the help button of each page: an event for staff, and a label for participants. */
const reports: Record<string, Parameters<typeof report>> = {
  'check-deposit-scan': [
    [staffCategory, 'enter donations check', 'check deposit help icon'],
    'scan deposit help',
  ],
  'check-deposit-review': [
    [staffCategory, 'review donation capture', 'capture help icon'],
    'capture deposit help',
  ],
  // Odd, but kept: on this page analytics counts staff among the participants.
  'check-deposit-review-kyl': [
    ['mobile fundraise', 'enter donations check', 'capture deposit help'],
    'capture deposit help',
  ],
}

/** Opens the help; closing it returns to the same page with all that was typed there. */
export function showCheckHelp(): void {
  const events = reports[currentPage()]
  if (events) report(...events)
  PL.changePage('#check-deposit-help')
}

export const closeCheckHelp = turnBack
