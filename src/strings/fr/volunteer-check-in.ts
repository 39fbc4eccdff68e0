import type { volunteerCheckIn as english } from '../en/volunteer-check-in'

export const volunteerCheckIn: Record<keyof typeof english, string> = {
  volunteer_scan_prompt: 'Placez un code-barres dans la zone de lecture',
  volunteer_invalid_barcode_title: 'Code-barres invalide',
  volunteer_invalid_barcode_message:
    "Veuillez numériser le code QR valide d'une personne inscrite à cet événement.",
  volunteer_invalid_scan_another: 'Réessayer',
  volunteer_invalid_stop_scanning: 'Arrêter la numérisation',
  volunteer_unlisted_barcode_title: 'Pas encore sur cet appareil',
  volunteer_unlisted_barcode_message:
    'Le code est valide, mais cet appareil ne connaît pas encore le participant. Connectez-vous à Internet, puis numérisez-le de nouveau.',
  volunteer_success_barcode_title: 'Participant enregistré',
  volunteer_success_barcode_message: 'Le participant a été enregistré avec succès.',
  volunteer_success_scan_another: "Numériser d'autres codes QR",
  volunteer_success_stop_scanning: 'Arrêter la numérisation',
}
