import type { updatePhoto as english } from '../en/update-photo'

export const updatePhoto: Record<keyof typeof english, string> = {
  update_photo_title: 'Mettez à jour votre photo',
  update_photo_description:
    "Téléversez votre photo, puis utilisez l'outil de retouche pour y ajouter des filtres et des autocollants amusants !",
  update_photo_take_photo: 'Prendre une photo',
  update_photo_choose_photo: 'Téléverser une photo',
  update_photo_download_success:
    'Félicitations ! Votre photo a été téléchargée sur votre téléphone.',
  update_photo_download_personal_page: 'Téléverser sur ma page personnelle',
  update_photo_download_team_page: "Téléverser sur ma page d'équipe",
  update_photo_download_company_page: "Téléverser sur ma page d'entreprise",
  update_photo_download_community_page: 'Téléverser dans les paramètres de la communauté',
  mobile_filters_subtitle_generic:
    'Téléversez une photo, puis ajoutez-y des filtres amusants pour la rendre vraiment UNIQUE ! Ajoutez un autocollant ou du texte, recadrez, ajustez les couleurs... amusez-vous !',
  mobile_filters_image_saved: "L'image a été enregistrée avec succès.",
  mobile_filters_start_button: 'Ouvrir les filtres photo',
  mobile_filters_instructions:
    'Pour commencer :<br><br>1. Cliquez sur le bouton ci-dessous.<br>2. Choisissez une photo de votre caméra.<br>3. Personnalisez votre photo.<br>4. Accédez à votre page personnelle, téléversez, et enregistrez.',
  photo_unreadable:
    "Ce fichier n'est pas une image que l'application peut lire. Veuillez en choisir une autre.",
  photo_crop_square: 'Recadrer en carré',
  photo_zoom: 'Zoom',
  photo_remove: 'Retirer',
  photo_sticker_help: 'Touchez un autocollant, puis faites-le glisser où vous voulez.',
}
