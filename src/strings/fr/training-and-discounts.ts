import type { trainingAndDiscounts as english } from '../en/training-and-discounts'

export const trainingAndDiscounts: Record<keyof typeof english, string> = {
  mobile_training_resources: "Ressources d'entraînement",
}
