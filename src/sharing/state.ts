export const sharingState = {
  run: () => ({
    twitterClickFirsttime: true,
  }),
  participant: () => ({
    scheduledChoices: undefined as Record<string, unknown> | undefined,
    scheduledGoalAndAchieved: undefined as Record<string, unknown> | undefined,
    noMessagesAreSelected: true,
    noSocialChannelsAreSelected: true,
    routeRecruit: false,
    donationsPagePreloaded: false,
    currentSocialChannels: undefined as Record<string, unknown> | undefined,
    linkedInCustomURL: '',
    facebookFundraiserURL: '',
    feeds: {} as Record<string, unknown>,
  }),
}
