/** The fields of `appCfg` that belong to the signed-in participant. */
export const participant = () => ({
  isSignedIn: false,
  sessionId: undefined as string | undefined,
  /** The request token of the latest sign-in or event activation. */
  hash: undefined as string | undefined,
  /** Whether staff are signed in, who deposit checks. */
  checkAdmin: false,
  /** Whether these staff may credit checks to donation forms, too. */
  admin_check_general_donations: false,
  /**
   * The participant in the current event, who may be another member of the account's family. Each choice of an
   * event sets this anew.
   */
  user_esid: undefined as string | undefined,
  /** Identifies accounts that have no `user_esid`. */
  registration_id: undefined as string | undefined,
})

/** The fields of `appCfg` that belong to the current event. */
export const event = () => ({
  team_captain: false,
  company_coordinator: false,
  team_esid: undefined as string | undefined,
  event_esid: undefined as string | undefined,
  /** The event's edition, for the placeholder ":app_name" of links. */
  event_app: undefined as string | undefined,
  event_name: undefined as string | undefined,
  event_dfid: undefined as string | undefined,
  LinkedInConnected: false,
  TwitterConnected: false,
})
