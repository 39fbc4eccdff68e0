/*
 * Gives the French labels for renaming a team or company, editing its page and showing its members
 * and totals.
 */
import type { manageTeam as english } from '../en/manage-team'

/**
 * The captain label ends in a colon and a space, so a name can follow directly: "Capitaine
 * d'équipe : " plus "Alex" gives "Capitaine d'équipe : Alex". Trimming the value would glue the
 * two together.
 */
export const manageTeam: Record<keyof typeof english, string> = {
  team_name_prompt: "Entrez le nouveau nom de l'équipe",
  company_name_prompt: "Modifier le nom de l'entreprise",
  team_page_edit_name_link: "Modifier le nom de l'équipe",
  team_page_edit_page_link: "Modifier la page de l'équipe",
  team_page_stats_title: 'Statistiques',
  team_members_title: "membres de l'équipe",
  team_page_encouragement_paragraph:
    "Vous pouvez envoyer un petit encouragement à chacun de vos coéquipiers en cliquant sur l'icône d'encouragement !",
  team_company_header_edit_page_link: "Modifier le nom de l'entreprise",
  team_company_teams_list_row_captain: "Capitaine d'équipe : ",
  mobile_team_raised: 'Amassé',
  mobile_team_goal: 'Objectif',
}
