import type { SocialChannelSettings } from '../core/parts/share-buttons'
import type { ShareTexts } from '../core/parts/share-feeds'
import type { GoalAndAchieved, ScheduledChoiceSet } from './schedule'

export const sharingState = {
  app: () => ({
    /** Whether the notice before the first tweet hasn't shown since the app started. */
    twitterClickFirsttime: true,
  }),
  event: () => ({
    /** The channels that the participant uses, and those that the event offers. */
    currentSocialChannels: undefined as SocialChannelSettings | undefined,
    /** Settles when the latest change of the channels has been sent. */
    savingSocialChannels: undefined as Promise<unknown> | undefined,
    /** The loaded texts of the messages, by the `hash` of their share buttons: the message's name in Base64. */
    feeds: {} as Record<string, ShareTexts>,
    /** "true" if the event has news. */
    showNewsFeed: undefined as string | undefined,
    facebookFundraiserURL: '',
    /** The post that the dialog about Instagram hands over. */
    instagram_feed_comment: '',
    instagram_feed_picture: '',
    /** A picture for the next post on LinkedIn, instead of the platform's. */
    localPicturePath: '',

    /** Whether the next visit of the messages page begins with the messages that recruit members. */
    routeRecruit: false,
    /** Whether the list of messages is loaded or still loading, so that the next visit keeps it. */
    donationsPagePreloaded: false,
    /** The posts that the platform can publish for the participant, and the amounts that these quote. */
    scheduledChoices: undefined as ScheduledChoiceSet | undefined,
    scheduledGoalAndAchieved: undefined as GoalAndAchieved | undefined,
    /** Whether the event is still to come; assumed until its date is loaded. */
    isEventAhead: true,
  }),
}
