/*
 * Collects the French texts for choosing, editing, saving and uploading a picture, and is spread
 * into fr by index.ts after pages and before recording. A later module with the same key would
 * replace the text given here. The upload texts also exist in personal-page.ts as independent
 * copies, so wording has to be kept equal by hand.
 */
import type { photos as english } from '../en/photos'

/**
 * French separates the two directions: "téléverser" sends a picture from the device, "télécharger"
 * brings it to the device. update_photo_download_success uses the second, because it reports a
 * photo placed on the phone. Saving has a success text, mobile_filters_image_saved, and a failure
 * text, photo_not_kept, which points to the permission to add photos. photo_unreadable covers a
 * different case, a chosen file that cannot be read as an image, and asks for another one.
 */
export const photos: typeof english = {
  community_media_upload_error:
    'Nous ne pouvons pas téléverser votre fichier pour le moment. Veuillez réessayer plus tard.',

  // Upload of a photo
  upload_confirm_text: "Téléverser l'image sélectionnée ?",
  photo_upload_text: 'Photo téléversée avec succès !',
  photo_upload_try_again:
    'Nous ne pouvons pas téléverser votre photo en ce moment. Veuillez réessayer plus tard.',
  photo_upload_flagged:
    'Votre photo a été signalée pour contenu inapproprié. Essayez une autre photo.',

  // Choice between camera, photos and logo
  mobile_share_options_title: 'Choisissez une photo',
  mobile_share_options_message: 'Comment voulez-vous publier une photo ?',
  mobile_share_options_picture: 'Prendre une photo',
  mobile_share_options_cameraroll: 'Choisir dans mes photos',
  mobile_share_options_logo: 'Utiliser le logo',

  // Photo editor
  update_photo_title: 'Mettez à jour votre photo',
  update_photo_description:
    "Téléversez votre photo, puis utilisez l'outil de retouche pour y ajouter des filtres et des autocollants amusants !",
  update_photo_take_photo: 'Prendre une photo',
  update_photo_choose_photo: 'Téléverser une photo',
  update_photo_download_success:
    'Félicitations ! Votre photo a été téléchargée sur votre téléphone.',
  // These four are buttons that upload the picture, in spite of "download" in their names.
  update_photo_download_personal_page: 'Téléverser sur ma page personnelle',
  update_photo_download_team_page: "Téléverser sur ma page d'équipe",
  update_photo_download_company_page: "Téléverser sur ma page d'entreprise",
  update_photo_download_community_page: 'Téléverser dans les paramètres de la communauté',
  mobile_filters_image_saved: "L'image a été enregistrée avec succès.",
  photo_not_kept:
    "Votre image n'a pas pu être enregistrée. Vérifiez que l'application peut ajouter des photos aux vôtres.",
  photo_unreadable:
    "Ce fichier n'est pas une image que l'application peut lire. Veuillez en choisir une autre.",
  photo_crop_square: 'Recadrer en carré',
  photo_zoom: 'Zoom',
  photo_remove: 'Retirer',
  photo_sticker_help: 'Touchez un autocollant, puis faites-le glisser où vous voulez.',
}
