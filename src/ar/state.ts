/** A flower in the garden of augmented reality, which a participant has dedicated to somebody. */
export type ArFlower = {
  id: string | number
  dedicated_name: string
  flower_message: string
  color_name: string
  color_id: string | number
}

/** The chat user and channel by which the texts of flowers are sent to the chat service's moderation. */
export type FilterUser = { api_key: string; id: string; token: string; channel: string }

export const arState = {
  app: () => ({
    /** The recorded voice that explains the last opened scene. */
    arAudioMessage: undefined as HTMLAudioElement | undefined,
  }),
  event: () => ({
    arFlowersData: [] as ArFlower[],
    /** The edited flower; `undefined` for a new one. */
    arFlowerEdit: undefined as ArFlower | undefined,
    filterUser: undefined as FilterUser | undefined,
  }),
}
