export const communityPrivateChats = {
  mobile_base_community_private_title: 'Community',
  mobile_base_community_private: 'Private Chats',
  community_private_subtitle:
    'All chats here are just to you. You can also send chats to others within your team or that are a part of the event and are accepting private chats.',
  community_private_message_button: 'Send a Private Chat',
  community_edit_preferences_button: 'Edit Preferences',
  create_private_chat_topic_title: 'Send a Private Message',
  private_chat_recipient: 'Click to find community member',
  create_private_chat_button: 'Send Message',
  community_private_chat_recipients_label: '* Recipients:',
  recipients_cancel_link: 'Cancel',
  private_message_recipients_title: 'Private Message',
  recipients_next_link: 'Next',
  select_recipient_subtitle: 'Select a recipient',
  community_private_none: 'There are no private chats yet.',
  community_upload_attachment_label: 'Photo or video',
}
