import { updateCounter } from './countdown'
import { openPersonalDonationFormUrl } from './donation-form'
import { getDonations, getTeamDonations } from './donor-lists'
import { getFundraisingProgress, updateFundraisingProgress } from './progress'
import { fundraisingState } from './state'

export const fundraising = {
  state: fundraisingState,
  operations: {
    getDonations,
    getFundraisingProgress,
    getTeamDonations,
    openPersonalDonationFormUrl,
    updateCounter,
    updateFundraisingProgress,
  },
}
