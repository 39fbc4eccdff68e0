import type { Room } from '../core/pl'
import {
  cashGiftComplete,
  cashGiftPage,
  enterAnotherCashGift,
  leaveCashGift,
  submitCashGift,
} from './cash-gift'
import { InitializeDeposit } from './course'
import { waitingPage } from './deposit-pages'
import { completePage, confirmationPage, finishDeposit, finishStaffDeposit } from './done'
import {
  createConstituent,
  donorTabs,
  findDonorPage,
  leaveDonorSearch,
  searchDonor,
  searchDonorConsId,
} from './find-donor'
import { chooseCreditKind, findEventPage, searchEventOrForm } from './find-event'
import {
  chooseRecipient,
  creditWholeEvent,
  findParticipantPage,
  leaveCreditSearch,
  searchPart,
  searchTeam,
} from './find-participant'
import {
  confirmFindings,
  correctCheckAmount,
  errorPage,
  leaveFindings,
  retakeCheckBack,
  retakeCheckFront,
} from './findings'
import { closeCheckHelp, helpPage, loadCheckHelpContent, showCheckHelp } from './help'
import {
  cancelKylmarReview,
  changeKylmarAmount,
  kylmarConfirmation,
  kylmarReview,
  submitKylmarReview,
} from './kylmar'
import {
  cancelDeposits,
  depositAnother,
  listPage,
  reviewDepositsEditClick,
  submitDeposits,
} from './list'
import { changeReviewedAmount, reviewPage } from './review'
import {
  cancelScan,
  checkDepositScanBack,
  checkDepositScanFront,
  chooseDonorEntity,
  leaveScanForSearch,
  scanPage,
  sendScanned,
} from './scan'
import { cancelReview, deleteReviewedCheck, submitReview, submitReviewForAnother } from './submit'

/** Checks, which are photographed and deposited, and cash gifts. */
export const deposit = {
  pages: [
    findEventPage,
    findParticipantPage,
    findDonorPage,
    scanPage,
    waitingPage,
    errorPage,
    reviewPage,
    listPage,
    completePage,
    confirmationPage,
    kylmarReview,
    kylmarConfirmation,
    helpPage,
    cashGiftPage,
    cashGiftComplete,
  ],
  operations: { InitializeDeposit, loadCheckHelpContent },
  actions: {
    ...donorTabs,
    cancelDeposits,
    cancelKylmarReview,
    cancelReview,
    cancelScan,
    changeKylmarAmount,
    changeReviewedAmount,
    checkDepositScanBack,
    checkDepositScanFront,
    chooseCreditKind,
    chooseDonorEntity,
    chooseRecipient,
    closeCheckHelp,
    confirmFindings,
    correctCheckAmount,
    createConstituent,
    creditWholeEvent,
    deleteReviewedCheck,
    depositAnother,
    enterAnotherCashGift,
    finishDeposit,
    finishStaffDeposit,
    leaveCashGift,
    leaveCreditSearch,
    leaveDonorSearch,
    leaveFindings,
    leaveScanForSearch,
    retakeCheckBack,
    retakeCheckFront,
    reviewDepositsEditClick,
    searchDonor,
    searchDonorConsId,
    searchEventOrForm,
    searchPart,
    searchTeam,
    sendScanned,
    showCheckHelp,
    submitCashGift,
    submitDeposits,
    submitKylmarReview,
    submitReview,
    submitReviewForAnother,
  },
} satisfies Room
