import type { trainingAndDiscounts as english } from '../en/training-and-discounts'

export const trainingAndDiscounts: Record<keyof typeof english, string> = {
  mobile_wembry_disc_date: '2020/2021',
  mobile_wembry_url: 'Voir la carte de rabais',
  mobile_training_resources: "Ressources d'entraînement",
}
