export const sharing = {
  tweet_text: 'Tweet',
  date_format: ':month :day, :year',
  mobile_event_news_title: 'Event News',
  mobile_event_news_view: 'View',
  fbSchedule_save_success: 'You have successfully saved your scheduled posts.',
  ss_save_failed: 'We are unable to save your scheduled post. Please try again later.',
  home_page_view_social_gallery_button: 'View <clienthashtag> Gallery',
  mobile_view_gallery_title: 'Social Gallery',
  mobile_view_gallery_sub_title:
    'Use the hashtag <clienthashtag> and post from Instagram or Twitter to be included in our gallery.',

  // Facebook fundraiser
  mobile_facebook_fundraiser_title: 'Create a Facebook Fundraiser',
  mobile_facebook_fundraiser_button_connect: 'CONNECT FUNDRAISER TO FACEBOOK',
  mobile_facebook_fundraiser_button_creating: 'CREATING...',
  mobile_facebook_fundraiser_button_go: 'GO TO FACEBOOK FUNDRAISER',
  mobile_facebook_fundraiser_title_manage: 'Manage Facebook Fundraiser',
  mobile_facebook_fundraise_success: 'Facebook Fundraiser was successfully created.',
  mobile_facebook_fundraise_failed:
    'Facebook Fundraiser failed to create.  Please try again later.',

  // Permissions
  facebook_tracking_title: 'Facebook Needs Your Permission',
  facebook_tracking_message:
    'You can only sign in to Facebook here if you allow tracking. Please turn it on in your device settings.',
  mobile_permissions_camera_title: 'Camera Permissions',
  mobile_permissions_camera_message:
    'Access to the camera is disabled. Please enable it in your device settings.',
  mobile_permissions_cameraroll_title: 'Camera Roll Permissions',
  mobile_permissions_cameraroll_message:
    'Access to the camera roll is disabled. Please enable it in your device settings.',

  // Posts on social networks
  facebook_post_message: 'Your message has been posted on Facebook!',
  twitter_post_message: 'Your message has been posted on Twitter!',
  linkedin_post_message: 'Your message has been posted on LinkedIn!',
  linkedin_custom_post_title: 'LinkedIn Post',
  linkedin_custom_post_message:
    'A copy of the message has been copied to your clipboard. Please paste the content into the LinkedIn dialog and share as a post or a private message.',
  comment_about_this: 'Comment about this...',
  cannot_post_message: 'We cannot post your message right now. Please try again later.',
  perhaps_posted: 'Did you post your message in the other app? If not, please share it again.',
  no_app_to_send: 'We could not open an app to send this message. Please send it another way.',
  facebook_message_canceled: 'Your message has been canceled.',
  canceled_text: 'Canceled',
  mobile_share_landscape_mode: 'Landscape mode is recommended when using a photo.',

  // Facebook video
  mobile_fbvideo_choice_title: 'Pick Facebook Content',
  mobile_fbvideo_choice_message: 'Which method would you like to use to post to Facebook?',
  mobile_fbvideo_choice_camera: 'Take Video',
  mobile_fbvideo_choice_gallery: 'Select from Camera Roll',
  mobile_fbvideo_choice_content: 'Message',
  mobile_fbvideo_choice_video: 'Video',
  mobile_fbvideo_video_title: 'Pick a Video',
  mobile_fbvideo_video_message: 'Which method would you like to use to post a video?',
  mobile_fbvideo_copy_title: 'Notice',
  mobile_fbvideo_copy_message:
    'Custom message has been copied to the clipboard.  Please paste the content into the Facebook dialog',
  mobile_fbvideo_copy_error: 'Error copying caption to clipboard',
  mobile_fbvideo_FB_error:
    'The Facebook App is required to post videos. Download the Facebook App and try again.',
  mobile_fbvideo_camera_error:
    'The camera is required in order to post a video message.  Please add camera permissions and try again.',
  mobile_fbvideo_gallery_error:
    'The gallery is required in order to post a video message.  Please add gallery permissions and try again.',
  mobile_fbvideo_microphone_error:
    'The microphone is required in order to post a video message.  Please add microphone permissions and try again.',
  mobile_fbvideo_success: 'Your message has successfully posted.',
  mobile_fbvideo_error: 'Your message failed to post.  Please try again later.',

  // Event news
  no_updates: 'There are no updates for your event right now.',
  ago_text: 'ago',
  month_text: 'month',
  day_text: 'day',
  hour_text: 'hour',
  minute_text: 'minute',

  // Send messages
  mobile_base_messages_selection_fundraise: 'Fundraise',
  mobile_base_messages_selection_schedule: 'Schedule',
  mobile_base_messages_selection_recruit: 'Recruit',
  mobile_base_messages_selection_ecard: 'eCard',
  mobile_base_messages_recruit_title: 'Recruit My Team',
  mobile_base_messages_recruit_subtitle: 'Recruit team members with these conversation starters',
  mobile_send_messages_title: 'Send Messages',
  mobile_send_messages_subtitle: 'Reach out with these conversation starters.',
  mobile_send_messages_none: 'There are no messages for this event yet.',
  mobile_facebook_label: 'Share With:',
  mobile_facebook_friends: 'Friends',
  mobile_facebook_public: 'Public',
  mobile_facebook_only_me: 'Only Me',
  mobile_twitter_char_count: 'Tweets must be 280 characters or less.',
  mobile_scheduled_posts_social_title: 'Scheduled Posts',
  mobile_scheduled_posts_subtitle: 'Fundraising made easy!  Set it and forget it.',
  mobile_scheduled_posts_select_all: 'Select All',
  mobile_scheduled_posts_deselect_all: 'Deselect All',
  mobile_scheduled_posts_save: 'SAVE',
  mobile_scheduled_posts_select_social: 'A social channel needs to be selected.',
  mobile_scheduled_posts_select_message: 'A scheduled message needs to be selected.',
  mobile_scheduled_posts_opt_out:
    'You have opted out of all scheduled messages and social channels.',
  mobile_scheduled_posts_social_channels_label: 'Select your social channel(s):',

  // Instagram, Snapchat and the social gallery
  mobile_instagram_install_app:
    'The instagram app must be installed on this device to access this functionality. Please install Instagram from the app store and try again.',
  mobile_instagram_install_app_title: 'Instagram App',
  mobile_instagram_help_prompt:
    "Text for the selected message will be copied to your phone's clipboard. Please paste the selected content to your Instagram caption, before sharing the image.",
  mobile_instagram_help_title: 'Instagram Post',
  mobile_share_snapchat_options_take_video: 'Take a Video',
  mobile_share_snapchat_options_select_video: 'Select Video from Device',
  mobile_share_snapchat_options_take_picture: 'Take a Picture',
  mobile_share_snapchat_options_select_picture: 'Select Picture from Device',
  mobile_share_snapchat_title: 'Pick Snapchat Content',
  mobile_share_snapchat_message: 'Which method would you like to use to post to Snapchat?',
  mobile_share_snapchat_camera_denied_photo:
    'The camera is required in order to post a photo.  Please add camera permissions and try again.',
  mobile_share_snapchat_camera_denied_video:
    'The camera is required in order to post a video message.  Please add camera permissions and try again.',
  cannot_post_message_snapchat: 'Your message failed to post. Please try again later.',
  cannot_post_snapchat_length_error:
    'Videos must be less than 15 seconds to post to snapchat. Use a different video and try again.',
  social_sharing_bar_header: 'Share Your Moments',
  social_sharing_bar_description:
    'Post your photos with our hashtag and see what others are sharing.',
  social_sharing_bar_button: 'View Gallery',

  // Social channels
  mobile_social_channels_title: 'Social Channels',
  mobile_social_channels_subtitle:
    'Check out all of our messaging options! To disable or re-enable a channel, click on the icon below.',
  mobile_social_channels_title_popup: 'Welcome!',
  mobile_social_channels_subtitle_popup:
    "We've updated our app to have more messaging options for you! To disable a channel, click on the icon below. You can always edit this later in your settings.",
  mobile_social_channels_save_popup: 'Save',
  mobile_social_channels_error_popup_title: 'Error',
  mobile_social_channels_labels_linkedin: 'LinkedIn',
  mobile_social_channels_labels_sms: 'SMS',
  mobile_social_channels_labels_twitter: 'Twitter',
  mobile_social_channels_labels_email: 'Email',
  mobile_social_channels_labels_facebook: 'Facebook',
  mobile_social_channels_labels_snapchat: 'Snapchat',
  mobile_social_channels_labels_whatsapp: 'WhatsApp',
  social_channel_enabled: ':channel Enabled',
  social_channel_disabled: ':channel Disabled',
  mobile_social_channels_linkedIn_not_configured_message:
    "LinkedIn hasn't been configured correctly.",
}
