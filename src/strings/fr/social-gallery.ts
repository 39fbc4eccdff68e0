import type { socialGallery as english } from '../en/social-gallery'

export const socialGallery: Record<keyof typeof english, string> = {
  home_page_view_social_gallery_button: 'Voir la galerie <clienthashtag>',
  mobile_view_gallery_title: 'Galerie des réseaux sociaux',
  mobile_view_gallery_sub_title:
    'Utilisez le hashtag <clienthashtag> et publiez depuis Instagram ou Twitter pour être inclus dans notre galerie.',
}
