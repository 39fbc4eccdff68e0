export const checkDepositList = {
  mobile_check_deposit_rd_title: 'Review Deposits',
  mobile_check_deposit_rd_subtitle:
    'Please review the check deposit below. You must click the submit button to finish processing all checks.',
  mobile_check_deposit_rd_subtitle_multiple:
    'Please review all check deposits below. You must click the submit button to finish processing all checks.',
  mobile_check_deposit_rd_title_2: 'Review Deposit for <PartTeamEvent>',
  mobile_check_deposit_rd_header_2: 'Check #',
  mobile_check_deposit_rd_header_2_eps: 'Item Reference',
  mobile_check_deposit_rd_header_3: 'Edit',
  mobile_check_deposit_rd_submit: 'Submit',
  mobile_check_deposit_rd_deposit_another: 'Deposit Another Check',
  mobile_check_deposit_rd_cancel: 'Cancel',
  mobile_check_deposit_rd_cancel_popup_title: 'Are you sure you want to cancel your deposit?',
  mobile_check_deposit_rd_cancel_popup_message: 'Checks entered will not be saved.',
  mobile_check_deposit_rd_cancel_popup_continue: 'Continue Working',
  mobile_check_deposit_rd_cancel_popup_cancel: 'Cancel Deposit',
  mobile_check_deposit_complete_title: 'Deposit Complete',
  mobile_check_deposit_complete_subtitle: 'Your Donations have been processed!',
  mobile_check_deposit_complete_subtitle_2:
    'Please write VOID across the check and keep it for 14 days, then dispose of the check.',
  mobile_check_deposit_complete_title_2: 'Deposit Confirmation for <PartTeamEvent>',
  mobile_check_deposit_complete_done: 'Done',
}
