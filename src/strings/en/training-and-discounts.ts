export const trainingAndDiscounts = {
  mobile_wembry_disc_date: '2020/2021',
  mobile_wembry_url: 'View Discount Card',
  mobile_training_resources: 'Training Resources',
}
