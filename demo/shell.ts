import { HttpResponse, http } from 'msw'
import logo from '../apps/halden/logo.svg?raw'

/** Settings of the edition: what is not named here is not defined. */
const settings: Record<string, string> = {
  api_classname: 'ConvioClass',
  selfcheckin_frictionlessregistration: 'true',
  mobile_social_login: 'true',
  disable_ar: 'true',
  enable_companies: 'true',
  mobile_facebookfundraise: 'true',
  lang_db: '[{"locale":"fr","app_name":"haldenfr","show_help":"true"}]',
}

/** Settings that no edition has but the one named here. */
const onlyIn: Record<string, string> = { lang_db: 'halden', mobile_facebookfundraise: 'zevora' }

const links: Record<string, string> = {
  forgot_password: 'https://charity.example/forgot-password',
  register: 'https://charity.example/register?source=:sub_source',
  help: 'https://support.example/app',
  privacy_policy: 'https://charity.example/privacy',
  user_guide: 'https://charity.example/guide',
  event_url: 'https://charity.example/harbour-walk?s=:sub_source',
}

const ridersLogo = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 72 72">
  <rect width="72" height="72" rx="22" fill="#13795b"/>
  <path d="M24 20v32M48 20v32M24 36h24" stroke="#fff" stroke-width="8"/>
</svg>`

const entry = (config: string | undefined) => ({ hasConfig: config === undefined ? 0 : 1, config })

export const shellReplies = [
  http.get('*/mobiles/:edition/getMultipleConfig/:set', ({ params }) => {
    const defined = Object.entries(settings).filter(
      ([key]) => !(key in onlyIn) || params.edition === onlyIn[key],
    )
    return HttpResponse.json({
      configs: Object.fromEntries(defined.map(([key, config]) => [key, entry(config)])),
    })
  }),
  http.get('*/mobiles/:edition/doesConfigExist/:key', ({ params }) =>
    HttpResponse.json(
      entry(params.key === 'tablet_enabled' ? 'true' : settings[String(params.key)]),
    ),
  ),
  http.get('*/mobiles/:edition/getStrings', () =>
    HttpResponse.json({ status: 'success', data: { strings: {} } }),
  ),
  http.get('*/mobiles/:edition/getUrls', () =>
    HttpResponse.json({
      data: Object.entries(links).map(([name, content]) => ({ urls: { name, content } })),
    }),
  ),
  http.post('*/mobiles/:edition/setChannelId', () => HttpResponse.json({ status: 'success' })),
  http.get('*/services/:edition/AddUserToGroup/:user/:event/:group', () =>
    HttpResponse.json({ status: 'success' }),
  ),
  http.get('*/mobiles/:edition/getMotionActivityStartAndEnd', () =>
    HttpResponse.json({
      start_date: { date: '2027-01-01 00:00:00' },
      end_date: { date: '2027-05-31 00:00:00' },
      motion_enabled: true,
    }),
  ),
  http.get('*/applications/:edition/mobile/images/logo.png', ({ params }) =>
    HttpResponse.text(params.edition === 'zevora' ? ridersLogo : logo, {
      headers: { 'content-type': 'image/svg+xml' },
    }),
  ),
]
