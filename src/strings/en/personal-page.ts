/**
 * Wording for saving the personal page and uploading its photo. The four upload texts have the
 * same keys and words in photos.ts, so a change belongs in both places.
 */
export const personalPage = {
  personal_page_text: 'Personal Page',
  success_desc_text: 'Your page has been updated!',
  error_desc_text: 'We cannot update your page right now. Please try again later.',
  upload_confirm_text: 'Upload selected image?',
  photo_upload_text: 'Photo uploaded successfully!',
  photo_upload_try_again: 'We cannot upload your photo right now. Please try again later.',
  photo_upload_flagged:
    'Your photo has been flagged for inappropriate content. Try a different photo.',
}
