export const socialChannels = {
  mobile_social_channels_title: 'Social Channels',
  mobile_social_channels_subtitle:
    'Check out all of our messaging options! To disable or re-enable a channel, click on the icon below.',
  mobile_social_channels_title_popup: 'Welcome!',
  mobile_social_channels_subtitle_popup:
    "We've updated our app to have more messaging options for you! To disable a channel, click on the icon below. You can always edit this later in your settings.",
  mobile_social_channels_save_popup: 'Save',
  mobile_social_channels_error_popup_title: 'Error',
  mobile_social_channels_error_popup_message: 'At least one social channel must be selected.',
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
