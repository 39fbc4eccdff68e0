import type { registrationOptions as english } from '../en/registration-options'

export const registrationOptions: Record<keyof typeof english, string> = {
  registration_relation_option_select: 'Sélectionner',
  registration_relation_option_patient: 'Patient',
  registration_relation_option_parent: 'Parent',
  registration_relation_option_spouse: 'Conjoint ou conjointe',
  registration_relation_option_sibling: 'Frère ou sœur',
  registration_relation_option_grandparent: 'Grand-parent',
  registration_relation_option_aunt_uncle: 'Tante ou oncle',
  registration_relation_option_na: 'Aucune de ces réponses',
}
