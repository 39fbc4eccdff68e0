import crown from 'lucide-static/icons/crown.svg?raw'
import footprints from 'lucide-static/icons/footprints.svg?raw'
import heart from 'lucide-static/icons/heart.svg?raw'
import star from 'lucide-static/icons/star.svg?raw'
import sun from 'lucide-static/icons/sun.svg?raw'
import { HttpResponse, http } from 'msw'
import { inLanguageOf, type Words } from './language'
import type { DemoRoom } from './settings'
import { demo, form, perRegistration } from './state'

/** The addresses of the photos on the pages of the participant, their team and their company. */
export const pagePhotos = perRegistration(() => ({
  personal: `pictures/${demo.person.picture}`,
  team: 'pictures/walk.svg',
  company: 'pictures/ride.svg',
}))

/** The uploaded files, by name. */
const uploads = new Map<string, Blob>()

const takePagePhoto = (endpoint: string, owner: keyof ReturnType<typeof pagePhotos>) =>
  http.post(`*/mobiles/:edition/${endpoint}`, async ({ request }) => {
    const { imageData } = await form(request)
    const name = `${owner}-${uploads.size}`
    uploads.set(name, await (await fetch(imageData)).blob())
    pagePhotos()[owner] = `uploads/${name}`
    return HttpResponse.json({ success: true })
  })

type DemoSticker = { name: Words; icon: string; colour: string }
const stickers: Record<string, DemoSticker> = {
  heart: { name: { en: 'Heart', fr: 'Cœur' }, icon: heart, colour: '#e5484d' },
  star: { name: { en: 'Star', fr: 'Étoile' }, icon: star, colour: '#ffb224' },
  crown: { name: { en: 'Crown', fr: 'Couronne' }, icon: crown, colour: '#ffcb47' },
  sun: { name: { en: 'Sun', fr: 'Soleil' }, icon: sun, colour: '#ff8b3e' },
  footprints: {
    name: { en: 'Footprints', fr: 'Traces de pas' },
    icon: footprints,
    colour: '#08bfda',
  },
}

/** Draws an icon as a sticker: filled, with a white outline. */
const draw = ({ icon, colour }: DemoSticker) =>
  icon
    .replace(/(width|height)="24"/g, '$1="240"')
    .replace('viewBox="0 0 24 24"', 'viewBox="-1 -1 26 26"')
    .replace('fill="none"', `fill="${colour}"`)
    .replace('stroke="currentColor"', 'stroke="#fff"')

/** Accepts every picture. Change this reply to see what happens to one that isn't allowed. */
const accept = () => HttpResponse.json({ success: true, flagged: false })

/** Stores a file under the name that its form contains, as the cloud storage does. */
const store = async ({ request }: { request: Request }) => {
  const fields = await request.formData()
  const name = String(fields.get('key'))
  uploads.set(name, fields.get('file') as File)
  return new HttpResponse(null, { status: 204, headers: { Location: request.url + name } })
}

const giveUpload = ({ request }: { request: Request }) => {
  const name = new URL(request.url).pathname.replace(/^\/(uploads\/)?/, '')
  const file = uploads.get(decodeURIComponent(name))
  return new HttpResponse(file, { status: file ? 200 : 404 })
}

export const photos: DemoRoom = {
  settings: { all: { filters_enabled: 'true' } },
  replies: [
    takePagePhoto('setPersonalPagePhoto', 'personal'),
    takePagePhoto('updateTeamPhoto', 'team'),
    takePagePhoto('updateCompanyPhoto', 'company'),
    // The platform calls the stickers filters.
    http.get('*/mobiles/:edition/CustomFiltersList', ({ params }) => {
      const images = Object.keys(stickers).map((name) => `//platform.example/stickers/${name}.svg`)
      const names = Object.values(stickers).map(({ name }) => inLanguageOf(params.edition, name))
      return HttpResponse.json({ images, preview_images: images, names })
    }),
    http.get('*/stickers/:name.svg', ({ params }) =>
      HttpResponse.text(draw(stickers[String(params.name)]), {
        headers: { 'content-type': 'image/svg+xml' },
      }),
    ),
    http.get('https://platform.example/uploads/*', giveUpload),
    http.get('https://*.storage.example/*', giveUpload),
    http.post('https://*.storage.example/', store),
    http.post('*/mobiles/:edition/addMosaicImage', accept),
    http.post('*/mobiles/:edition/addMosaicImageOffline', accept),
    http.post('*/mobiles/:edition/communityImageFilter', accept),
  ],
}
