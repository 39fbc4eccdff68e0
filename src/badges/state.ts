import type { ChallengeBadgeSet } from './challenge'
import type { ThankYouGift } from './gifts'

export const badgesState = {
  participant: () => ({
    loginFirstTime: true,
    showChallengesPrompt: true,
  }),
  event: () => ({
    areBadgesAvailable: false,
    areChallengesAvailable: false,
    /** The latest lists that the platform has sent. */
    motion_badges_response: undefined as ChallengeBadgeSet | undefined,

    // The challenge that was opened last
    current_badgename: '',
    current_badgetype: '',

    /** The name of the sponsor whose page was opened last. */
    sponsorAtBooth: '',

    // School editions
    getMovingBadgeStatus: 0,
    thankYouGiftsResponse: [] as ThankYouGift[],
    /** Students get their gifts at school, as soon as they have earned them. */
    isInstant: undefined as boolean | undefined,
    instantType: undefined as number | undefined,

    /** The badge earned last, which the edition "vog" also shows among the recognitions. */
    vog_badge_image: undefined as string | undefined,
    vog_badge_title: undefined as string | undefined,
  }),
}
