import { address, ajaxRequest } from '../core/request'

type Receive = (reply: unknown) => void

/** The gifts to the participant's own page. */
export const getDonations = (onSuccess: Receive, onFailure: () => void): void =>
  load('myDonors', onSuccess, onFailure)

/** The gifts to the participant's team. */
export const getTeamDonations = (onSuccess: Receive, onFailure: () => void): void =>
  load('teamDonors', onSuccess, onFailure)

function load(endpoint: string, success: Receive, error: () => void): void {
  ajaxRequest<unknown>({ url: address(endpoint), type: 'GET', dataType: 'json', success, error })
}
