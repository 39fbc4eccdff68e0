export type ArFlower = {
  id: string | number
  dedicated_name: string
  flower_message: string
  color_name: string
  color_id: string | number
}

/** As whom the chat service screens what a participant writes. */
export type FilterUser = { api_key: string; id: string; token: string; channel: string }

export const arState = {
  run: () => ({
    arAudioMessage: undefined as HTMLAudioElement | undefined,
  }),
  event: () => ({
    arFlowersData: [] as ArFlower[],
    /** The flower being changed; none while a new one is planted. */
    arFlowerEdit: undefined as ArFlower | undefined,
    filterUser: undefined as FilterUser | undefined,
  }),
}
