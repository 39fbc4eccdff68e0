/*
 * Supplies the French labels for asking for, entering and counting donations, keyed exactly like
 * the English object.
 */
import type { getDonations as english } from '../en/get-donations'

export const getDonations: Record<keyof typeof english, string> = {
  get_donations_text: 'Obtenir des dons',
  get_donations_self_text: 'Faites votre propre don',
  donations_text: 'Dons',
  of_total_text: 'du total',
  get_donations_collect_text: 'Entrez un don',
  mobile_check_deposit_admin_completion_radio_diffcheck: 'Déposer un autre chèque',
}
