export const badgesState = {
  participant: () => ({
    loginFirstTime: true,
  }),
  event: () => ({
    areBadgesAvailable: false,
    areChallengesAvailable: false,
    motion_badges_response: undefined as Record<string, unknown> | undefined,
    current_badgename: '',
    current_badgetype: '',
    challengeStatus: undefined as string | undefined,
    challengeStatusBadgeID: undefined as string | undefined,
    getMovingBadgeStatus: 0,
    vog_badge_image: undefined as string | undefined,
    vog_badge_title: undefined as string | undefined,
  }),
}
