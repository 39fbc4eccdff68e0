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
    /** The last good reply. */
    motion_badges_response: undefined as ChallengeBadgeSet | undefined,

    // The challenge that was opened last
    current_badgename: '',
    current_badgetype: '',

    /** Whose booth was opened last. */
    sponsorAtBooth: '',

    // School editions
    getMovingBadgeStatus: 0,
    thankYouGiftsResponse: [] as ThankYouGift[],
    /** Gifts are handed out at once. */
    isInstant: undefined as boolean | undefined,
    instantType: undefined as number | undefined,

    /** The last badge, which these editions show among the recognitions. */
    vog_badge_image: undefined as string | undefined,
    vog_badge_title: undefined as string | undefined,
  }),
}
