export const updatePhoto = {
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
  mobile_filters_subtitle_generic:
    'Upload a photo and then add some fun filters to make it uniquely YOURS!  Add a sticker, text, crop, adjust the colors...just have fun!',
  mobile_filters_image_saved: 'Image has been successfully saved.',
  mobile_filters_start_button: 'Start Photo Filter',
  mobile_filters_instructions:
    'To get started:<br><br>1. Click on the button below.<br>2. Choose or take a photo from your camera.<br>3. Personalize your photo.<br>4. Go to your personal page, upload and save.',
  photo_unreadable: 'This file is not a picture that the app can read. Please choose another one.',
  photo_crop_square: 'Crop to a square',
  photo_zoom: 'Zoom',
  photo_remove: 'Remove',
  photo_sticker_help: 'Tap a sticker, then drag it where you like.',
}
