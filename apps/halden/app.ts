import type { App } from '../../src/core/app'
import logo from './logo.svg'
import logo_fr from './logo-fr.svg'

/** The app of the example. `src/core/app.ts` says what each value is for. */
export const app: App = {
  app_name: 'halden',
  app_title: 'Harbour Walk',
  app_version: '1.7',
  build_number: '8',
  client_version: '7.2.0',
  phone_enabled: 'true',
  env: 'loadprod',
  platform_host: 'platform.example',
  storage: {
    social: {
      address: 'https://social.storage.example/',
      access_key: '',
      policy: '',
      signature: '',
    },
    community: {
      address: 'https://community.storage.example/',
      access_key: '',
      policy: '',
      signature: '',
    },
    mosaic: {
      address: 'https://mosaic.storage.example/',
      access_key: '',
      policy: '',
      signature: '',
    },
  },
  sign_on_hosts: [],
  scheme_prefix: 'tm',
  support_site: 'https://support.example/app',
  community_avatar: 'https://storage.example/avatar.png',
  ar_marker: 'https://storage.example/marker.png',
  check_help: 'https://storage.example/checkprocessing5.0.html',
  diagnostic_username: 'qx-lomirtesun',
  picture_storage: 'https://storage.example',
  media: {
    all: {
      sponsor_picture: 'https://media.example/pictures/ride.svg',
      juicer_script: 'https://gallery.example/juicer.js',
      juicer_style: 'https://gallery.example/juicer.css',
      taggbox_script: 'https://gallery.example/taggbox.js',
      taggbox_view: 'https://gallery.example/taggbox/',
      tintup_script: 'https://gallery.example/tintup.js',
    },
    kylop: {
      coloring_audio: 'https://media.example/rocket.mp3',
      coloring_picture: 'https://media.example/pictures/give.svg',
      coloring_sheet: 'https://media.example/rocket.pdf',
      mosaic_picture: 'https://media.example/pictures/school.svg',
      personal_graphic: 'https://charity.example/graphic',
      personal_graphic_picture: 'https://media.example/pictures/course.svg',
      virtual_world_picture: 'https://media.example/pictures/ride.svg',
    },
    kylbra: {
      finish_line: 'https://charity.example/finish',
      mosaic_picture: 'https://media.example/pictures/school.svg',
      participant_map: 'https://charity.example/map',
      participant_map_picture: 'https://media.example/pictures/course.svg',
      start_line_picture: 'https://media.example/pictures/walk.svg',
    },
    nuv: {
      digital_luminary: 'https://charity.example/luminary',
      digital_luminary_picture: 'https://media.example/pictures/give.svg',
    },
  },
  school_help_films: {
    zevelm: 'https://storage.example/zevelm-help.mp4',
    zevund: 'https://storage.example/zevund-help.mp4',
  },
  school_gifts: {
    1: { 101: 'Gift 1', 102: 'Gift 2', 103: 'Gift 3', 104: 'Gift 4', 105: 'Gift 5', 106: 'Gift 6' },
    2: {
      201: 'Gift 1',
      202: 'Gift 2',
      203: 'Gift 3',
      204: 'Gift 4',
      205: 'Gift 5',
      206: 'Gift 6',
      207: 'Gift 7',
      208: 'Gift 8',
    },
    3: { 301: 'Gift 1' },
  },
  donation_source: 'pledora',
  app_id: '',
  store_id: '',
  facebook_client_token: '',
  ga_account: '',
  logo,
  logo_fr,
  theme: {
    enable_login_pre_event_list: false,
    primary_color: '#000000',
    secondary_color: '#08bfda',
    thermo_bar_color: '',
  },
  urls: {
    forgot_password: 'https://charity.example/forgot-password',
  },
}
