/**
 * Holds the texts of the gallery of AR experiences and of its coloring sheets, which people
 * download, color and then scan. The three gallery subheadings are also in `ar.ts` under the same
 * keys and with the same wording, so a change here must be made there too, or the text depends on
 * which of the two is used.
 */
export const arGallery = {
  ar_kylop_back: 'Back',
  ar_kylop_gallery_subheading_1: 'We have ten fun AR (augmented reality) experiences for you!',
  ar_kylop_gallery_subheading_2:
    'With your phone camera open, scan your surroundings to see the adorable artwork from Kylmar patients and take a photo at your start line!',
  ar_kylop_gallery_subheading_3:
    'Click on any button at any time to play (or replay) all the experiences.',
  ar_kylop_coloring_header: 'Augmented Reality Coloring Sheets',
  ar_kylop_coloring_subheading:
    'Download and color a sheet, then scan it with your phone camera to see your drawing come to life.',
  ar_kylop_coloring_scan_button: 'Scan Coloring Sheet',
  ar_kylop_coloring_download_button: 'Download Coloring Sheet',
}
