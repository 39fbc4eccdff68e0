/*
 * Holds the French outcomes of updating a personal page and uploading its photo. The four upload
 * texts are repeated word for word in photos.ts.
 */
import type { personalPage as english } from '../en/personal-page'

/**
 * The two upload failures ask for different actions: photo_upload_try_again suggests waiting,
 * while photo_upload_flagged asks for another photo, since the content was the reason.
 */
export const personalPage: Record<keyof typeof english, string> = {
  personal_page_text: 'Page personnelle',
  success_desc_text: 'Votre page a été mise à jour.',
  error_desc_text:
    'Nous ne pouvons pas mettre à jour votre page en ce moment. Veuillez réessayer plus tard.',
  upload_confirm_text: "Téléverser l'image sélectionnée ?",
  photo_upload_text: 'Photo téléversée avec succès !',
  photo_upload_try_again:
    'Nous ne pouvons pas téléverser votre photo en ce moment. Veuillez réessayer plus tard.',
  photo_upload_flagged:
    'Votre photo a été signalée pour contenu inapproprié. Essayez une autre photo.',
}
