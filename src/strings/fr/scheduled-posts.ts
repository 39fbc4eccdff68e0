import type { scheduledPosts as english } from '../en/scheduled-posts'

export const scheduledPosts: Record<keyof typeof english, string> = {
  fbSchedule_save_success: 'Vous avez enregistré avec succès vos messages planifiés.',
  ss_save_success: 'Vos publications Facebook programmées ont été enregistrées.',
  ss_save_failed:
    'Nous ne pouvons pas enregistrer votre publication programmée. Veuillez réessayer plus tard.',
  ss_welcome_title: 'Programmez vos publications',
  ss_welcome_message:
    'Choisissez vos messages une seule fois et nous les publierons sur Facebook pour vous.',
  ss_welcome_button: 'Commencer',
  ss_top_page_message: 'Choisissez les publications que vous souhaitez programmer.',
  mobile_scheduled_posts_title: 'Publications programmées',
}
