export const photosState = {
  run: () => ({
    /** Where the next picked photo goes. */
    uploadPhotoPage: '',
    community_upload_page: undefined as string | undefined,
  }),
  participant: () => ({
    localPicturePath: '',
    filtersPath: '',
  }),
  event: () => ({
    // The stickers of the photo editor, as three parallel lists
    filtersImages: [] as string[],
    filtersImagesPreview: [] as string[],
    filtersImagesNames: [] as string[],
  }),
}
