import { HttpResponse, http } from 'msw'
import frenchLogo from '../apps/halden/logo-fr.svg?raw'
import { events } from './events'
import { originalOf } from './language'
import type { DemoRoom } from './settings'

const pictures = import.meta.glob<string>('./pictures/*.svg', {
  query: '?raw',
  import: 'default',
  eager: true,
})

const svg = (picture: string | undefined) =>
  HttpResponse.text(picture, { headers: { 'content-type': 'image/svg+xml' } })

export const shell: DemoRoom = {
  settings: {
    all: { api_classname: 'ConvioClass', disable_ar: 'true', tablet_enabled: 'true' },
    // Only this edition shows the teaser for augmented reality on the login page.
    haldenfr: { disable_ar: 'false' },
    halden: { lang_db: '[{"locale":"fr","app_name":"haldenfr"}]' },
  },
  links: {
    all: {
      help: 'https://support.example/app',
      privacy_policy: 'https://charity.example/privacy',
      user_guide: 'https://charity.example/guide',
    },
    haldenfr: {
      help: 'https://support.example/fr/app',
      privacy_policy: 'https://charity.example/fr/privacy',
      user_guide: 'https://charity.example/fr/guide',
    },
    zevelm: { parents_corner: 'https://charity.example/parents' },
    zevosk: { parents_corner: 'https://charity.example/parents' },
  },
  replies: [
    // In place of photos (.jpg) the demo has drawings.
    http.get('*/pictures/:name', ({ params }) =>
      svg(pictures[`./pictures/${String(params.name).replace('.jpg', '.svg')}`]),
    ),
    http.get('*/applications/:edition/mobile/images/logo.png', ({ params }) =>
      // Other French editions have the logo of the English one.
      svg(
        params.edition === 'haldenfr'
          ? frenchLogo
          : events().find(({ edition }) => edition === originalOf(String(params.edition)))?.logo,
      ),
    ),
    http.get('*/mobiles/:edition/getStrings', () =>
      HttpResponse.json({ status: 'success', data: { strings: {} } }),
    ),
    http.post('*/mobiles/:edition/setChannelId', () => HttpResponse.json({ status: 'success' })),
    http.get('*/services/:edition/AddUserToGroup/:user/:event/:group', () =>
      HttpResponse.json({ status: 'success' }),
    ),
  ],
}
