export const trainingAndDiscounts = {
  mobile_training_resources: 'Training Resources',
}
