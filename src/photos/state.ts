/** What a picture is for, as the screen that asks for it says: it decides where the picture goes. */
export type PhotoDestination =
  | 'filterPhoto'
  | 'personalPhoto'
  | 'personalPhotoProgress'
  | 'teamPhoto'
  | 'companyPhoto'
  | 'team-companyPhoto'
  | 'settings'
  | 'initial'

export type MessageArea = 'topic' | 'response' | 'private' | 'privateNew'

/** A picture or video that goes with a message of the community. */
export type CommunityAttachment = { type: 'image' | 'video'; asset_url: string }

export const photosState = {
  run: () => ({
    /** Set before `filtersFunctionality` starts. */
    uploadPhotoPage: '' as PhotoDestination | '',
  }),
  participant: () => ({
    /** The picture being worked on; once it is edited, its data. */
    filtersPath: '',
    /** Whose attachments show. */
    community_upload_page: undefined as MessageArea | undefined,
  }),
  event: () => ({
    /** The pictures and videos of the message being written. */
    community_upload_files: [] as CommunityAttachment[],
    // The stickers of the photo editor: each has the same place in all three lists.
    filtersImages: [] as string[],
    filtersImagesPreview: [] as string[],
    filtersImagesNames: [] as string[],
  }),
}
