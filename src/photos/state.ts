/** What a picture is for; it decides where the picture is sent. */
export type PhotoDestination =
  // Only for the device
  | 'filterPhoto'
  // For the participant's page: chosen there, or on home
  | 'personalPhoto'
  | 'personalPhotoProgress'
  | 'teamPhoto'
  // For the company's page: chosen there, or on the team's page
  | 'companyPhoto'
  | 'team-companyPhoto'
  // For the community: chosen in its settings, or before the first visit
  | 'settings'
  | 'initial'

/** A form of the community: for a post, a reply to one, a message in a private chat, or a new private chat. */
export type MessageArea = 'topic' | 'response' | 'private' | 'privateNew'

/** A picture or video that goes with a message of the community. */
export type CommunityAttachment = { type: 'image' | 'video'; asset_url: string }

export const photosState = {
  app: () => ({
    /** The purpose of the next picture; screens set it before `filtersFunctionality` asks for the picture. */
    uploadPhotoPage: '' as PhotoDestination | '',
  }),
  participant: () => ({
    /** The edited picture as a data URL. */
    filtersPath: '',
    /** The form to which the attachments belong. */
    community_upload_page: undefined as MessageArea | undefined,
  }),
  event: () => ({
    /** The attachments of the message that is being written. */
    community_upload_files: [] as CommunityAttachment[],
    // The stickers of the photo editor: the three lists have one entry for each, in the same order.
    filtersImages: [] as string[],
    filtersImagesPreview: [] as string[],
    filtersImagesNames: [] as string[],
  }),
}
