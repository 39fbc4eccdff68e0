export const socialGallery = {
  home_page_view_social_gallery_button: 'View <clienthashtag> Gallery',
  mobile_view_gallery_title: 'Social Gallery',
  mobile_view_gallery_sub_title:
    'Use the hashtag <clienthashtag> and post from Instagram or Twitter to be included in our gallery.',
}
