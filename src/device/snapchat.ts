import { otherApps } from './hand-over'
import { openShareSheet } from './share'

export type Snap = {
  /** Where the picture or video lies on the device. */
  media: string
  caption: string
  URL: string
}

export const snapchat = {
  /** Offers it by the share sheet, in which the participant chooses Snapchat. */
  send: (snap: Snap): Promise<void> =>
    otherApps.give('snapchat', snap, () =>
      openShareSheet({ text: `${snap.caption} ${snap.URL}`.trim(), media: snap.media }),
    ),
}
