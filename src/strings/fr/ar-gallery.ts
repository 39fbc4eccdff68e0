/*
 * Provides the French texts of an augmented reality gallery: its introduction, and a colouring
 * section where a sheet is downloaded, coloured and then scanned. The keys come from the English
 * table through a type-only import.
 */
import type { arGallery as english } from '../en/ar-gallery'

/**
 * The three gallery subheadings also stand in `ar`, under the same keys and with the same wording,
 * so a change to one copy has to be made in the other too. The number of experiences is written
 * out as "dix" and does not follow any count.
 */
export const arGallery: Record<keyof typeof english, string> = {
  ar_kylop_back: 'Retour',
  ar_kylop_gallery_subheading_1:
    'Nous avons dix expériences amusantes en RA (réalité augmentée) pour vous !',
  ar_kylop_gallery_subheading_2:
    'Caméra ouverte, balayez les environs avec votre téléphone pour voir les adorables œuvres des patients de Kylmar et prenez une photo à votre ligne de départ !',
  ar_kylop_gallery_subheading_3:
    "Cliquez sur n'importe quel bouton, en tout temps, pour vivre (ou revivre) toutes les expériences.",
  ar_kylop_coloring_header: 'Feuilles à colorier en réalité augmentée',
  ar_kylop_coloring_subheading:
    'Téléchargez et coloriez une feuille, puis numérisez-la avec la caméra de votre téléphone pour voir votre dessin prendre vie.',
  ar_kylop_coloring_scan_button: 'Numériser la feuille à colorier',
  ar_kylop_coloring_download_button: 'Télécharger la feuille à colorier',
}
