/*
 * Answers the app's AR calls with msw handlers. Characters, films, paintings and colours are fixed
 * lists built once on loading, and the calls that report points or watched videos are just
 * acknowledged. The flower garden has state: creating, updating and deleting change the list that
 * `flowers()` returns, and the next `getExistingArFlowers` sends that same list.
 */
import { HttpResponse, http } from 'msw'
import type { ArFlower } from '../src/ar/state'
import { badgeUrl } from './badge-pictures'
import { tokenFor } from './chat'
import type { DemoRoom } from './settings'
import { form, perRegistration } from './state'

const picture = (name: string) => `https://platform.example/pictures/${name}.svg`
const link = (path: string) => `https://charity.example/${path}`

/**
 * The first word of a name yields both the file and the scene: "Bea the Bear" gives
 * `coloring/bea.pdf` and `ColorBea`. Icons are matched by position, so both lists need the same
 * length.
 */
const characters = ['Bea the Bear', 'Finn the Fox', 'Ollie the Owl'].map((name, at) => ({
  name,
  image_url: badgeUrl(['dog', 'flame', 'star'][at], 'png'),
  pdf_url: link(`coloring/${name.split(' ')[0].toLowerCase()}.pdf`),
  scene_name: `Color${name.split(' ')[0]}`,
}))

const films = ['Meet the crew', 'How a heart beats', 'Jump with us', 'Thank you!'].map(
  (name, at) => ({
    id: at + 1,
    video_image: picture(['school', 'give', 'ride', 'walk'][at]),
    video_link: link(`films/${at + 1}`),
    ga_tag: name.toLowerCase(),
    accessible_label: name,
  }),
)

const paintings = ['The Blue Boat', 'Rocket to the Moon', 'My Garden', 'Lions at Lunch'].map(
  (message, at) => ({
    header: `By ${['Noah, 7', 'Ava, 9', 'Leo, 6', 'Maya, 11'][at]}`,
    message,
    scene_name: `Painting ${at + 1}`,
    audio_filename: at === 0 ? link('painting.mp3') : null,
  }),
)

/**
 * Ids follow the position, from 1 for Gold to 4 for Blue, so reordering the rows changes what a
 * submitted colour id means.
 */
const colors = [
  ['Gold', '#d99a00', 'For somebody who gives you strength.'],
  ['Rose', '#c2185b', 'For somebody whom you love.'],
  ['Violet', '#6a3ea1', 'In memory of somebody whom you miss.'],
  ['Blue', '#1565c0', 'For everybody who keeps on walking.'],
].map(([color, hex_color, description], at) => ({ id: at + 1, color, hex_color, description }))

const flowers = perRegistration((): ArFlower[] => [])
/**
 * Counts up across all registrations and never goes back, so a deleted flower's id isn't given out
 * again.
 */
let lastId = 0

const asFlower = ({ color, dedicate, message }: Record<string, string>) => {
  // Form values are strings, hence the comparison as text: "3" finds Violet, while "9" or a
  // missing colour falls back to Gold.
  const chosen = colors.find(({ id }) => String(id) === color) ?? colors[0]
  return {
    dedicated_name: dedicate,
    flower_message: message,
    color_id: chosen.id,
    color_name: chosen.color,
  }
}

/**
 * Builds a new response for each call, because the body of a response can be read only once.
 */
const success = () => HttpResponse.json({ success: true })

/** The replies for the AR engine, the games and the flower garden. */
export const ar: DemoRoom = {
  links: { zevelm: { ar_scan_help: link('ar-help') } },
  replies: [
    http.get('*/mobiles/:edition/arTargets', () =>
      HttpResponse.json({
        // What the AR game gets: its characters, and the dollars that the student has raised.
        data: {
          monsters: characters.map(({ name, image_url }) => ({
            name,
            url: image_url,
            enabled: 'true',
          })),
          student: { total_collected: 85 },
        },
      }),
    ),
    http.post('*/mobiles/:edition/sendGamePoints', success),
    http.post('*/mobiles/:edition/postARSuccess', success),
    http.post('*/mobiles/:edition/watchedVideo', success),
    http.get('*/mobiles/:edition/zevColoringBook', () => HttpResponse.json({ characters })),
    http.get('*/mobiles/:edition/getArVideos', () => HttpResponse.json({ data: films })),
    http.get('*/mobiles/:edition/getAr', () => HttpResponse.json({ data: paintings })),

    http.get('*/mobiles/:edition/getArFlowerColors', () => HttpResponse.json({ colors })),
    http.get('*/mobiles/:edition/getExistingArFlowers', () =>
      HttpResponse.json({
        // The chat service checks the texts of flowers. The app signs in there as this user.
        filter_user: {
          api_key: 'screening',
          id: 'gardener',
          token: tokenFor('gardener'),
          channel: 'screening',
        },
        flower_data: flowers(),
      }),
    ),
    http.post('*/mobiles/:edition/createArFlower', async ({ request }) => {
      // The id is taken before the form is awaited, so two overlapping requests still get
      // different ids.
      flowers().push({ id: ++lastId, ...asFlower(await form(request)) })
      return success()
    }),
    http.post('*/mobiles/:edition/updateArFlower', async ({ request }) => {
      const values = await form(request)
      const flower = flowers().find(({ id }) => String(id) === values.id)
      // `asFlower` returns no id, so the flower keeps its own. It replaces all the other fields,
      // so the form has to carry each of them, not just the changed one.
      if (flower) Object.assign(flower, asFlower(values))
      return success()
    }),
    http.post('*/mobiles/:edition/deleteArFlower', ({ request }) => {
      const id = new URL(request.url).searchParams.get('id')
      const at = flowers().findIndex((flower) => String(flower.id) === id)
      // Without the check, an unknown id would give -1, and `splice(-1, 1)` would remove the last
      // flower.
      if (at >= 0) flowers().splice(at, 1)
      return success()
    }),
  ],
}
