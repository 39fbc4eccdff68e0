/**
 * Guides a post to Facebook through two choices: first a message or a video, then, for a video,
 * the camera or the camera roll. The copy texts tell the user that the custom message is on the
 * clipboard and has to be pasted by hand into the Facebook dialog, so that notice has to be seen
 * before the dialog is filled in. Camera, gallery and microphone each have their own permission
 * error, and a missing Facebook App has another, so that the user learns which one to put right.
 */
export const facebookVideo = {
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
}
