export const registrationOptions = {
  registration_relation_option_select: 'Select',
  registration_relation_option_patient: 'Patient',
  registration_relation_option_parent: 'Parent',
  registration_relation_option_spouse: 'Spouse',
  registration_relation_option_sibling: 'Sibling',
  registration_relation_option_grandparent: 'Grandparent',
  registration_relation_option_aunt_uncle: 'Aunt or uncle',
  registration_relation_option_na: 'None of these',
}
