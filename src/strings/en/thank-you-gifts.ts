export const thankYouGifts = {
  thank_you_gifts_back_to_app_text: 'Back to App',
  thank_you_gifts_header: 'Thank-You Gifts',
  thank_you_gifts_title: 'You earned <x> out of 13 thank-you gifts!',
  thank_you_gifts_title_noninstant: 'You earned <x> out of 6 thank-you gifts!',
  thank_you_gifts_title_complete: "You've earned all 13 thank-you gifts!",
  thank_you_gifts_title_complete_noninstant: "You've earned all 6 thank-you gifts!",
  thank_you_gifts_subtitle:
    'Continue sending emails and ecards to receive additional thank-you gifts!',
  thank_you_gifts_subtitle_complete:
    'Congratulations on earning all of your gifts! Keep going to help save special hearts.',
}
