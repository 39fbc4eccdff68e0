/** What belongs to the signed-in participant. */
export const participant = () => ({
  isSignedIn: false,
  sessionId: undefined as string | undefined,
  /** The request token of the latest sign-in or event activation. */
  hash: undefined as string | undefined,
  /** Staff check-deposit mode. */
  checkAdmin: false,
  admin_check_general_donations: false,
  user_esid: undefined as string | undefined,
  registration_id: undefined as string | undefined,
})

/** What belongs to the participant's current event. */
export const event = () => ({
  team_captain: false,
  company_coordinator: false,
  team_esid: undefined as string | undefined,
  event_esid: undefined as string | undefined,
  event_app: undefined as string | undefined,
  event_name: undefined as string | undefined,
  event_dfid: undefined as string | undefined,
  LinkedInConnected: false,
  TwitterConnected: false,
})
