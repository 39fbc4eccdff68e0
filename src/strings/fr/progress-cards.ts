/*
 * Supplies the French prompts for changing goals: a fundraising goal for oneself or a team, and an
 * activity goal for oneself, a team or a company.
 */
import type { progressCards as english } from '../en/progress-cards'

/**
 * The marker in mobile_current_goal is a capital <X>, whereas the badge text in
 * participant-progress.ts uses a small <x>; a case-sensitive replacement must use the right one.
 */
export const progressCards: Record<keyof typeof english, string> = {
  mobile_current_goal: 'Objectif actuel : <X>',
  mobile_my_progress_update_goal_prompt: 'Modifier votre objectif',
  mobile_my_progress_update_goal_general_error:
    "Votre objectif de collecte n'a pas pu être modifié. Veuillez vérifier le montant et réessayer.",
  mobile_my_progress_update_goal_too_high: 'Votre objectif de collecte doit être plus élevé.',
  mobile_team_progress_update_goal_prompt: "Modifier l'objectif de votre équipe",
  mobile_update_my_activity_goal_prompt: "Modifier votre objectif d'activité",
  mobile_update_team_activity_goal_prompt: "Modifier l'objectif d'activité de votre équipe",
  mobile_update_company_activity_goal_prompt: "Modifier l'objectif d'activité de votre entreprise",
}
