import type { scheduledPosts as english } from '../en/scheduled-posts'

export const scheduledPosts: Record<keyof typeof english, string> = {
  fbSchedule_save_success: 'Vous avez enregistré avec succès vos messages planifiés.',
  ss_save_failed:
    'Nous ne pouvons pas enregistrer votre publication programmée. Veuillez réessayer plus tard.',
}
