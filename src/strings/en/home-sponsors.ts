/**
 * Presents sponsors through a featured message, a logo scan and lists at presenting, national and
 * local level. The sponsor's name is a placeholder only in the booth title, whereas the featured
 * header ends in a colon and leaves the name to follow it.
 */
export const homeSponsors = {
  mobile_home_featured_sponsor_collapse: 'Collapse',
  mobile_home_featured_sponsor_expand: 'Expand',
  mobile_home_featured_sponsor_close_message: 'Close Message',
  mobile_home_featured_sponsor_section_header: 'A Special Message from:',
  home_page_sponsor_scan_title: 'Learn About Our Sponsors',
  home_page_sponsor_scan_subtitle: "Scan a sponsor's logo with your camera to find out more.",
  home_page_sponsor_scan_button: 'Open Camera to Scan Logo',
  home_page_sponsors_presenting_title: 'Presenting Sponsors',
  home_page_sponsors_national_title: 'National Sponsors',
  home_page_sponsors_local_title: 'Local Sponsors',
  sponsor_page_back: 'Go Back Home',
  sponsor_page_title: '<sponsor_name> Sponsor Booth',
}
