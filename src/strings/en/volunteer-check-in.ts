export const volunteerCheckIn = {
  volunteer_scan_prompt: 'Place a barcode inside the scan area',
  volunteer_invalid_barcode_title: 'Invalid Barcode',
  volunteer_invalid_barcode_message: 'Please scan a valid QR code for a user for this event.',
  volunteer_invalid_scan_another: 'Try Again',
  volunteer_invalid_stop_scanning: 'Stop Scanning',
  volunteer_success_barcode_title: 'Participant Checked In',
  volunteer_success_barcode_message: 'The participant has been successfully checked in.',
  volunteer_success_scan_another: 'Scan Additional QR Codes',
  volunteer_success_stop_scanning: 'Stop Scanning',
}
