export const checkDepositError = {
  mobile_check_deposit_error_title: 'Check Deposit',
  mobile_check_deposit_error_subtitle: 'Enter check donations via the app.',
  mobile_check_deposit_error_next: 'Next',
  mobile_check_deposit_error_cancel: 'Cancel',
  mobile_check_deposit_error_invalid_amount_prompt:
    'Inputted amount was not valid.  The check amount was not updated.',
  mobile_check_deposit_error_low_amount_prompt:
    'The donation form requires a donation of at least $<level_value>.',
  mobile_check_deposit_error_list_header: 'Please confirm/correct the following item(s):',
}
