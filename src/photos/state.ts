export const photosState = {
  run: () => ({
    uploadPhotoPage: '',
    filtersImages: [] as Record<string, unknown>[],
    filtersImagesPreview: [] as Record<string, unknown>[],
    filtersImagesNames: [] as Record<string, unknown>[],
    community_upload_page: undefined as string | undefined,
  }),
  participant: () => ({
    localPicturePath: '',
    filtersPath: '',
  }),
}
