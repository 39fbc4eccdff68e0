import { draw, find, html } from '../core/drawing'
import { subSource } from '../core/links/source'
import { type Page, replacePage, returnToPage, whenNextPageIs } from '../core/pages'
import { discardForm, emptyForm } from '../core/parts/entry'
import { isEmail, rule } from '../core/parts/forms'
import { foreignLetters, takePlainLetters } from '../core/parts/plain-letters'
import { PL } from '../core/pl'
import { address, type ServerReply, succeeded } from '../core/server/request'
import { save, tellAbout, toPlatform } from '../core/server/save'
import { exactMoneyText, typedAmount } from '../core/texts/money'
import { text } from '../core/texts/text'
import markup from './cash-gift.html?raw'
import { giftArrives, noteGifts } from './listed-gifts'
import { reportUnlessEnter } from './pressed'
import { firstProblem, type RuleGroup } from './rule-groups'

const report = (label: string) => PL.gaTrackEvent('mobile fundraise', 'enter donations cash', label)

/** The page on which participants record a cash gift; they hand in the money at the event. */
export const cashGiftPage: Page = {
  id: 'general-cash-donation',
  markup,
  beforeShow() {
    emptyForm(cashGiftPage.id)
    // Loads the participant's gifts, so that `giftArrives` can tell whether a new one was added.
    noteGifts('myDonors')
    takePlainLetters(`${field('first_name')}, ${field('last_name')}`)
  },
  beforeHide: goOnEntering,
}

/**
 * Makes the donations page open on the tab where gifts are entered. After a missing answer it opens on the list
 * of donations, where people look for the gift.
 */
function goOnEntering(): void {
  // When a page closes, the address already names the next one.
  const isLooking = find(`#${cashGiftPage.id} [data-entry=unsure]`) !== undefined
  PL.routeEnterDonations = location.hash === '#base-fundraise' && !isLooking
}

const parts = ['first_name', 'last_name', 'email', 'amount'] as const
type CashGift = Record<(typeof parts)[number], string>

const field = (part: keyof CashGift) => `#mobile_general_cash_donation_${part}_textarea`

/** The values of the form, exactly as they were typed. */
const typedGift = () =>
  Object.fromEntries(
    parts.map((part) => [part, find<HTMLInputElement>(field(part))?.value ?? '']),
  ) as CashGift

const acceptedName = /^[A-Za-z0-9\s'‘’-]*$/

/** The rules of the form, the most important first. */
function rules(gift: CashGift): RuleGroup[] {
  const title = 'mobile_general_cash_donation_invalid_data'
  // Odd, but kept: dialogs about missing and too long values close by "Close", the others by "OK".
  const button = 'close_text'
  const invalid = (part: 'name' | 'email' | 'amount') =>
    `mobile_general_cash_donation_invalid_${part}` as const
  const names = ['first_name', 'last_name'] as const
  const amount = field('amount')
  return [
    {
      title,
      button,
      message: 'mobile_general_cash_donation_required',
      rules: [...names, 'amount' as const].map((part) =>
        rule(field(part), gift[part] === '', `cash_gift_${part}_missing`),
      ),
    },
    // The fields limit their length, but replacing a letter, such as "ß" by "ss", can make a name longer.
    {
      title,
      button,
      rules: names.map((part) =>
        rule(field(part), gift[part].length > 50, 'mobile_general_cash_donation_charcount_50'),
      ),
    },
    // The field takes a few characters more, so that too long an address is refused, and not cut off.
    {
      title,
      button,
      rules: [
        rule(field('email'), gift.email.length > 250, 'mobile_general_cash_donation_charcount_250'),
      ],
    },
    {
      title,
      message: invalid('name'),
      rules: names.flatMap((part) => [
        foreignLetters(field(part)),
        rule(field(part), !acceptedName.test(gift[part]), invalid('name')),
      ]),
    },
    {
      title,
      rules: [rule(field('email'), gift.email !== '' && !isEmail(gift.email), invalid('email'))],
    },
    // An amount of 0 is no gift either.
    { title, rules: [rule(amount, !Number(typedAmount(gift.amount)), invalid('amount'))] },
  ]
}

/** `recorded` is a gift that got no answer, but has arrived. */
type Recorded = ServerReply & { recorded?: CashGift }

export async function submitCashGift(): Promise<void> {
  // Odd, but kept: analytics counts taps on the button, but not Enter in a field.
  reportUnlessEnter(() => report('submit cash'))
  const typed = typedGift()
  // `firstProblem` also shows people the problem.
  if (firstProblem(rules(typed))) return
  const gift = { ...typed, amount: typedAmount(typed.amount) ?? '' }
  const amount = exactMoneyText(Number(gift.amount))
  const donor = `${gift.first_name} ${gift.last_name}`
  const name = `${donor}, ${amount}`
  const isListed = giftArrives(donor, Number(gift.amount))
  const { isTaken, isHere, reply } = await save<Recorded>({
    name,
    from: `#${cashGiftPage.id} form`,
    send: toPlatform(address('addCashGift'), {
      data: { ajax: 1, sub_source: subSource('cashgift'), ...gift },
      isTaken: succeeded,
    }),
    // At a second try `save` calls the `hasArrived` of the first. So `recorded` is the gift as first sent, even
    // if people have changed the e-mail address since.
    hasArrived: async () => (await isListed()) && { recorded: gift },
    // "moblie" is a slip in the platform's name of the text, and has to stay.
    title: 'moblie_login_error_title',
    explain: () => text('mobile_general_cash_donation_save_fail'),
  })
  if (!isTaken) return
  emptyForm(cashGiftPage.id)
  // The team's page and the participant's own show the totals as they were last loaded.
  PL.getFundraisingProgress()
  // People who have left the page get a message instead, for which the title is enough.
  if (isHere) showRecorded({ ...gift, ...reply?.recorded, amount })
  else tellAbout(name, '', { title: 'mobile_general_cash_donation_complete_title' })
}

export const cashGiftComplete: Page = {
  id: 'general-cash-donation-complete',
  markup: `
    <section class="card done">
      <i class="icon-circle-check"></i>
      <h1 langId="mobile_general_cash_donation_complete_title"></h1>
    </section>
    <section class="card">
      <dl id="general_cash_donation_details" class="facts"></dl>
    </section>
    <button class="btn" data-action="enterAnotherCashGift"
      langId="mobile_general_cash_donation_complete_enter_another"></button>
    <button class="btn ghost" data-action="leaveCashGift"
      data-args='["back to my donations from cash"]'
      langId="mobile_general_cash_donation_complete_back"></button>`,
  beforeHide: goOnEntering,
}

function showRecorded(gift: CashGift): void {
  const lines = parts.filter((part) => gift[part])
  draw(
    '#general_cash_donation_details',
    lines.map(
      (part) => html`<div>
        <dt>${text(`mobile_general_cash_donation_complete_${part}`)}</dt>
        <dd>${gift[part]}</dd>
      </div>`,
    ),
  )
  // The page replaces the form, because Back to an empty form would look as if nothing had been recorded.
  replacePage(cashGiftComplete.id)
}

export function enterAnotherCashGift(): void {
  report('another cash')
  replacePage(cashGiftPage.id)
}

export function leaveCashGift(label: string): void {
  report(label)
  // The form isn't emptied before, because `goOnEntering` still reads its state.
  whenNextPageIs('base-fundraise', () => discardForm(cashGiftPage.id))
  returnToPage('base-fundraise')
}
