export const volunteerCheckIn = {
  volunteer_scan_prompt: 'Place a barcode inside the scan area',
  volunteer_invalid_barcode_title: 'Invalid Barcode',
  volunteer_invalid_barcode_message: 'Please scan a valid QR code for a user for this event.',
  volunteer_invalid_scan_another: 'Try Again',
  volunteer_invalid_stop_scanning: 'Stop Scanning',
  volunteer_unlisted_barcode_title: 'Not on This Device Yet',
  volunteer_unlisted_barcode_message:
    'The code is valid, but this device doesn’t know the participant yet. Connect to the internet, then scan it again.',
  volunteer_success_barcode_title: 'Participant Checked In',
  volunteer_success_barcode_message: 'The participant has been successfully checked in.',
  volunteer_success_scan_another: 'Scan Additional QR Codes',
  volunteer_success_stop_scanning: 'Stop Scanning',
}
