import type { App } from '../../src/core/app'
import logo from './logo.svg'
import logo_fr from './logo-fr.svg'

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
    event_url: '',
    forgot_password: 'https://charity.example/forgot-password',
    register: '',
    feed: '',
  },
}
