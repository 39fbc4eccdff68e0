import type { Edition } from '../../src/core/config'
import logo from './logo.svg'
import logo_fr from './logo-fr.svg'

export const edition: Edition = {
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
  check_help: 'https://storage.example/checkprocessing5.0.html',
  diagnostic_username: 'qx-lomirtesun',
  picture_storage: 'https://storage.example',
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
    tertiary_color: '#999999',
    thermo_bar_color: '',
  },
  urls: {
    event_url: '',
    forgot_password: 'https://charity.example/forgot-password',
    register: '',
    feed: '',
  },
}
