import { type Content, draw, drawEach, html } from '../core/drawing'
import { failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { PL } from '../core/pl'
import { tellNoConnection } from '../core/server/connection'
import { hasSessionEnded } from '../core/server/expired-session'
import { address, fetchReply, type ServerReply } from '../core/server/request'
import { text } from '../core/texts/text'
import { type Donor, donorRow } from './donor-row'
import { keepThankYouTexts, type ThankYouTexts } from './thank-you-texts'

type DonorListReply = ServerReply<{ donors?: Donor[] } & ThankYouTexts>
/** The differences between the lists of the participant's and the team's donors. */
type DonorList = {
  place: string
  endpoint: string
  whose: 'personal' | 'team'
  /** The id of the card that shows in place of an empty list. */
  invitation: string
}

const own: DonorList = {
  place: '.send_messages_list',
  endpoint: 'myDonors',
  whose: 'personal',
  invitation: 'noDonationLinkMyDonations',
}

const ofTeam: DonorList = {
  place: '.send_messages_list_team',
  endpoint: 'teamDonors',
  whose: 'team',
  invitation: 'noDonationLinkTeam',
}

export const showDonors = (): Promise<void> => showList(own)
export const showTeamDonors = (): Promise<void> => showList(ofTeam)

async function showList(list: DonorList): Promise<void> {
  showInPlaceOfList(list.place, loadingNotice())
  const { outcome, reply } = await fetchReply<DonorListReply>(address(list.endpoint), {
    onlyLatest: list.endpoint,
  })
  if (reply) receive(list, reply)
  else if (outcome !== 'dropped') {
    // If the request wasn't sent, a dialog already says that the network is missing.
    if (outcome !== 'not sent') tellNoConnection()
    offerRetry(list)
  }
}

function receive(list: DonorList, reply: DonorListReply): void {
  const { data } = reply
  if (data?.donors) {
    keepThankYouTexts(data)
    draw(list.place, data.donors.length ? drawDonors(list, data.donors) : invitation(list))
  } else if (!hasSessionEnded(reply)) offerRetry(list)
  // The list may have new donations, which change the totals.
  if (data) PL.getFundraisingProgress()
}

const offerRetry = (list: DonorList) =>
  showInPlaceOfList(
    list.place,
    failureNotice(() => showList(list)),
  )

/** Draws the donors. Entries without a positive amount are corrections. */
function drawDonors(list: DonorList, donors: Donor[]): Content {
  const givers = donors.filter(({ amount }) => Number(amount) > 0)
  // Odd, but kept: with corrections alone nothing shows, not even the invitation.
  if (givers.length === 0) return []
  return html`<div class="rows long">${drawEach(givers, (donor) => donorRow(donor, list.whose))}</div>`
}

/** The card for an empty list, which leads to the messages that people can send. */
function invitation(list: DonorList): Content {
  const open = () => {
    PL.gaTrackEvent('mobile fundraise', `thank donor ${list.whose}`, 'no donors yet')
    // Opens the messages that recruit members, if the team has some, otherwise those that ask for donations.
    PL.routeRecruit = list === ofTeam && PL.offersRecruiting()
    PL.changePage('#base-messages')
  }
  return html`<button id=${list.invitation} class="card empty" @click=${open}>
    <i class="icon-send"></i>
    <span>${text('mobile_donations_send_message')}</span>
  </button>`
}
