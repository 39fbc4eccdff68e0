import type { App } from '../../src/core/app'
import logo from './logo.svg'
import dana from './videos/dana.mp4'
import mission from './videos/mission.mp4'
import ruben from './videos/ruben.mp4'

/** The app of the campaign edition. `src/core/app.ts` says what each value is for. */
export const app: App = {
  app_name: 'kylmu',
  app_title: 'Kylmar Campaign',
  app_version: '1.0',
  build_number: '1',
  client_version: '7.2.0',
  env: 'loadprod',
  platform_host: 'platform.example',
  storage: {
    social: { address: '', access_key: '', policy: '', signature: '' },
    community: { address: '', access_key: '', policy: '', signature: '' },
    mosaic: {
      address: 'https://mosaic.storage.example/',
      access_key: '',
      policy: '',
      signature: '',
    },
  },
  ga_account: '',
  logo,
  media: {
    all: {
      art_show_picture: 'https://media.example/pictures/ride.svg',
      auction_picture: 'https://media.example/pictures/give.svg',
      campus_picture: 'https://media.example/pictures/course.svg',
      campus_tour: 'https://storage.example/campus.mp4',
      coloring_audio: 'https://media.example/rocket.mp3',
      coloring_picture: 'https://media.example/pictures/give.svg',
      coloring_sheet: 'https://media.example/rocket.pdf',
      mission_videos_picture: 'https://media.example/pictures/walk.svg',
      mosaic_picture: 'https://media.example/pictures/school.svg',
      party_auction: 'https://charity.example/auction',
      view_mosaic: 'https://charity.example/mosaic',
    },
  },
  films: { 'Our mission': mission, 'Ruben, therapist': ruben, 'Dana, nurse': dana },
  theme: {
    enable_login_pre_event_list: false,
    primary_color: '#3a0f0c',
    secondary_color: '#e08a7f',
    thermo_bar_color: '',
  },
}
