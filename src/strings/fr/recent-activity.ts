/*
 * Holds the French texts for the list of fundraising notifications and its bell.
 */
import type { recentActivity as english } from '../en/recent-activity'

/**
 * The unread text starts with a space so that a count can stand directly before it: 4 gives "4
 * notifications non lues".
 */
export const recentActivity: Record<keyof typeof english, string> = {
  mobile_recent_activity_title: 'Mes notifications de collecte de fonds',
  mobile_recent_activity_back: "Retour à la page d'accueil",
  mobile_recent_activity_title_none: 'Aucune activité récente',
  mobile_recent_activity_bell: 'Activité récente',
  mobile_recent_activity_bell_unread: ' notifications non lues',
}
