export const sharingState = {
  run: () => ({
    twitterClickFirsttime: true,
  }),
  event: () => ({
    currentSocialChannels: undefined as Record<string, unknown> | undefined,
    /** Share texts already fetched, by the Base64 form of the feed's name. */
    feeds: {} as Record<string, unknown>,
    linkedInCustomURL: '',
    facebookFundraiserURL: '',
    instagram_feed_comment: '',
    instagram_feed_picture: '',

    // Messages and scheduled posts
    routeRecruit: false,
    donationsPagePreloaded: false,
    scheduledChoices: undefined as Record<string, unknown> | undefined,
    scheduledGoalAndAchieved: undefined as Record<string, unknown> | undefined,
    noMessagesAreSelected: true,
    noSocialChannelsAreSelected: true,
  }),
}
