export const shareOptions = {
  mobile_instagram_install_app:
    'The instagram app must be installed on this device to access this functionality. Please install Instagram from the app store and try again.',
  mobile_instagram_install_app_title: 'Instagram App',
  mobile_instagram_help_prompt:
    "Text for the selected message will be copied to your phone's clipboard. Please paste the selected content to your Instagram caption, before sharing the image.",
  mobile_instagram_help_title: 'Instagram Post',
  mobile_share_options_title: 'Pick a Picture',
  mobile_share_options_message: 'Which method would you like to use to post a picture?',
  mobile_share_options_picture: 'Take Picture',
  mobile_share_options_cameraroll: 'Select From Camera Roll',
  mobile_share_snapchat_options_take_video: 'Take a Video',
  mobile_share_snapchat_options_select_video: 'Select Video from Device',
  mobile_share_snapchat_options_take_picture: 'Take a Picture',
  mobile_share_snapchat_options_select_picture: 'Select Picture from Device',
  mobile_share_snapchat_title: 'Pick Snapchat Content',
  mobile_share_snapchat_message: 'Which method would you like to use to post to Snapchat?',
  cannot_post_message_snapchat: 'Your message failed to post. Please try again later.',
  cannot_post_snapchat_length_error:
    'Videos must be less than 15 seconds to post to snapchat. Use a different video and try again.',
  social_sharing_bar_header: 'Share Your Moments',
  social_sharing_bar_description:
    'Post your photos with our hashtag and see what others are sharing.',
  social_sharing_bar_button: 'View Gallery',
}
