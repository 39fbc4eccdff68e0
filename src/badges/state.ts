import type { ChallengeBadgeSet } from './challenge'
import type { ThankYouGift } from './gifts'

export const badgesState = {
  participant: () => ({
    /** Whether coordinators have yet to be led to their school's page after this sign-in. */
    loginFirstTime: true,
    /** Whether students have yet to see the dialog with their next step after this sign-in. */
    showChallengesPrompt: true,
  }),
  event: () => ({
    /** Whether the event has badges, which reward fundraising. */
    areBadgesAvailable: false,
    /** Whether the event has challenges, which reward activity. */
    areChallengesAvailable: false,
    /** The latest lists of challenges, which the platform calls motion badges. */
    motion_badges_response: undefined as ChallengeBadgeSet | undefined,

    // The challenge that was opened last
    current_badgename: '',
    current_badgetype: '',

    /** The name of the sponsor whose page was opened last. */
    sponsorAtBooth: '',

    // School editions
    /** What the family has answered to the mission "Get moving": 0 no, 1 yes, 2 planned. */
    getMovingBadgeStatus: 0,
    thankYouGiftsResponse: [] as ThankYouGift[],
    /** Students get their gifts at school, as soon as they have earned them. */
    isInstant: undefined as boolean | undefined,
    /** The set of gifts that this school has. */
    instantType: undefined as number | undefined,

    /** The badge earned last, which the edition "vog" also shows among the recognitions. */
    vog_badge_image: undefined as string | undefined,
    vog_badge_title: undefined as string | undefined,
  }),
}
