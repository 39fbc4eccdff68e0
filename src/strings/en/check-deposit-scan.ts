export const checkDepositScan = {
  mobile_check_deposit_scan_title: 'Check Deposit',
  mobile_check_deposit_scan_front_scan: 'Front Scan',
  mobile_check_deposit_scan_back_scan: 'Back Scan',
  mobile_check_deposit_scan_check_amount_label: 'Enter Amount',
  mobile_check_deposit_scan_subtitle: 'Enter check donations via the app.',
  mobile_check_deposit_scan_subtitle_success:
    'Success! You scanned in your check. Click next to review your entry.',
  mobile_check_deposit_donor_entity_toggle_label:
    'Please select if this is an individual or company check:',
  mobile_check_deposit_scan_for_deposit_only:
    'Please write "For Deposit Only" for your check endorsement.',
  mobile_check_deposit_scan_next: 'Next',
  mobile_check_deposit_scan_cancel: 'Cancel',
  mobile_check_deposit_error:
    'The check deposit cannot be completed at this time. Please try again later.',
  mobile_check_deposit_error_eps: 'The check deposit cannot be completed at this time.',
  mobile_check_deposit_scan_invalid_amount_prompt:
    'Inputted amount was not valid.  Please input a valid check amount.',
  check_deposit_individual: 'Individual',
  check_deposit_company: 'Company',
  check_deposit_help: 'Check Deposit Help',
  check_deposit_front: 'Image of the front of the check',
  check_deposit_back: 'Image of the back of the check',
  check_deposit_edit_front: 'Edit the front of the check',
  check_deposit_edit_back: 'Edit the back of the check',
  check_deposit_edit_amount: 'Edit the check amount',
  check_deposit_clear: 'Clear',
}
