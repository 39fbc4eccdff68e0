import type { Room } from '../core/pl'
import { avatar, getAvatarLink, refreshAvatar } from './avatar'
import { coloringPage } from './coloring-page'
import { leaveMissionVideos, missionVideos } from './mission-videos'
import {
  mosaic,
  participantMap,
  personalGraphic,
  sponsorPage,
  sponsorScan,
  startFinishLine,
  virtualWorld,
} from './run-cards'
import { standalone, startCampusTour } from './standalone'
import { garden, luminary } from './walk-cards'

/** Cards with which single editions invite people to something, and the home of the campaign edition. */
export const campaign = {
  pages: [coloringPage, standalone, missionVideos],
  cards: {
    avatar,
    garden,
    luminary,
    mosaic,
    participantMap,
    personalGraphic,
    sponsorPage,
    sponsorScan,
    startFinishLine,
    virtualWorld,
  },
  actions: { getAvatarLink, leaveMissionVideos, refreshAvatar, startCampusTour },
} satisfies Room
