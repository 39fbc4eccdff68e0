import { otherApps } from './hand-over'
import { openShareSheet } from './share'

export type Snap = {
  /** The address of the picture or video on the device. */
  media: string
  caption: string
  link: string
}

export const snapchat = {
  /** Opens the share sheet, in which people choose Snapchat. The demo shows the snap instead. */
  send: (snap: Snap): Promise<void> =>
    otherApps.give('snapchat', snap, () =>
      openShareSheet({ text: `${snap.caption} ${snap.link}`.trim(), media: snap.media }),
    ),
}
