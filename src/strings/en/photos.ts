/**
 * Holds the wording for picking, editing, uploading and saving a picture. Failures are kept apart
 * by what the person can do next: try later if the upload fails, take another photo if it was
 * flagged, choose another file if it can't be read, or check the app's permission if it can't be
 * saved to the device. The four texts under "Upload of a photo" are also in personal-page.ts as
 * separate strings, so rewording one here doesn't change it there.
 */
export const photos = {
  community_media_upload_error: 'We cannot upload your file right now. Please try again later.',

  // Upload of a photo
  upload_confirm_text: 'Upload selected image?',
  photo_upload_text: 'Photo uploaded successfully!',
  photo_upload_try_again: 'We cannot upload your photo right now. Please try again later.',
  photo_upload_flagged:
    'Your photo has been flagged for inappropriate content. Try a different photo.',

  // Choice between camera, photos and logo
  mobile_share_options_title: 'Pick a Picture',
  mobile_share_options_message: 'Which method would you like to use to post a picture?',
  mobile_share_options_picture: 'Take Picture',
  mobile_share_options_cameraroll: 'Select From Camera Roll',
  mobile_share_options_logo: 'Use Logo Image',

  // Photo editor
  update_photo_title: 'Update Your Photo',
  update_photo_description:
    'Upload your photo and then use the editing tool to add fun filters and stickers!',
  update_photo_take_photo: 'Take Photo',
  update_photo_choose_photo: 'Upload Photo',
  update_photo_download_success: 'Congrats! Your photo has been downloaded to your phone.',
  update_photo_download_personal_page: 'Upload to My Personal Page',
  update_photo_download_team_page: 'Upload to My Team Page',
  update_photo_download_company_page: 'Upload to My Company Page',
  update_photo_download_community_page: 'Upload to Community Settings',
  mobile_filters_image_saved: 'Image has been successfully saved.',
  photo_not_kept:
    'Your picture could not be saved. Please check that the app may add to your photos.',
  photo_unreadable: 'This file is not a picture that the app can read. Please choose another one.',
  photo_crop_square: 'Crop to a square',
  photo_zoom: 'Zoom',
  photo_remove: 'Remove',
  photo_sticker_help: 'Tap a sticker, then drag it where you like.',
}
