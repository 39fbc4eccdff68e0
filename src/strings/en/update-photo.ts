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
  mobile_filters_post_facebook: 'Post to Facebook',
  mobile_filters_image_saved: 'Image has been successfully saved.',
  mobile_filters_create_picture_firstline: 'Create your own picture.',
  mobile_filters_create_picture_secondline: 'Take a photo or choose one that you like.',
  mobile_filters_create_picture_thirdline: 'Add filters, stickers and text.',
  mobile_filters_create_picture_fourthline: 'Save the picture to your device.',
  mobile_filters_create_picture_fifthline: 'Share it with family and friends.',
  mobile_filters_choose_take_picture: 'Take Photo',
  mobile_filters_choose_photo_album: 'Photo Album',
  mobile_filters_choose_title: 'Choose a Photo',
  mobile_filters_choose_message: 'Where would you like to get your photo from?',
  mobile_filters_start_button: 'Start Photo Filter',
  mobile_filters_instructions:
    'To get started:<br><br>1. Click on the button below.<br>2. Choose or take a photo from your camera.<br>3. Personalize your photo.<br>4. Go to your personal page, upload and save.',
}
