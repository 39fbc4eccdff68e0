export const communityProfile = {
  mobile_base_community_settings_title: 'Community Settings',
  community_settings_update_photo_title: 'Update your community photo:',
  community_settings_update_photo_subtitle:
    'You can customize your community avatar by uploading or taking a photo. You can use our editing tool to add fun filters and stickers.',
  community_settings_upload_photo: 'Upload Photo',
  community_settings_take_photo: 'Take Photo',
  toggle_setting_community_private_message_label: 'Allow Private Messages',
  toggle_setting_community_private_message_details:
    'Allow anyone from this event to privately message me within the community',
  toggle_setting_community_name_photo_label: 'Community Name and Image',
  toggle_setting_community_name_photo_details:
    'Allow others to see my full name and photo within the community. (If unchecked, another profile image will be shown along with just your first name and last name initial.)',
  toggle_setting_community_profile_page_label: 'Profile Page',
  toggle_setting_community_profile_page_details:
    'Allow people to view my profile which would include my name, photo, and all achievement badges.',
  toggle_setting_notify_posts_label: 'Community Posts',
  toggle_setting_notify_posts_details: 'Notify me when someone replies to my community post',
  toggle_setting_notify_likes_label: 'Community Likes',
  toggle_setting_notify_likes_details: 'Notify me when someone likes one of my community posts.',
  toggle_setting_notify_private_messages_label: 'Private Messages',
  toggle_setting_notify_private_messages_details:
    'Notify me when someone sends me a private message.',
  mobile_base_community_profile_title: 'Community',
  community_profile_back_label: 'Back',
  community_profile_message_button: 'Message <user_name>',
  community_profile_page_achievements: "<user_name>'s Achievements",
  community_profile_page_challenges: 'Completed Challenges',
  community_profile_page_recent_activity: 'Recent Activity',
  community_profile_not_enabled_title: 'Community Profile',
  community_profile_not_enabled: "This user doesn't allow viewing their profile.",
}
