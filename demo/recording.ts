import { HttpResponse, http } from 'msw'
import { heartCourse, heartPicture } from './heart-map'
import { inLanguageOf, type Words } from './language'
import course from './pictures/course.svg?raw'
import type { DemoRoom } from './settings'
import { demo, perRegistration } from './state'

/** The stops of the course, in percent of its length, each with the line that leads to it in the picture. */
const places = [
  { percent: 0, x: 34, y: 62, line: 'M34 62' },
  { percent: 20, x: 130, y: 72, line: 'C80 52 96 74 130 72' },
  { percent: 40, x: 226, y: 40, line: 's54-40 96-32' },
  { percent: 60, x: 324, y: 84, line: 's66 44 98 44' },
  { percent: 80, x: 272, y: 168, line: 'c18 22-6 78-52 84' },
  { percent: 100, x: 52, y: 186, line: 's-62-12-104-4-60 32-116 22' },
]

const dots = (some: typeof places) =>
  some.map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="10"/>`).join('')

/** The pieces of the code of `course.svg` that depend on the reached stop: line, dots and marker. */
const drawnAt = (at: number) => [
  `${places.map(({ line }, place) => (place > at ? '' : line)).join('')}" stroke="#000"`,
  `fill="#000">${dots(places.slice(0, at))}`,
  // The finish has a flag instead of a dot.
  `fill="#fff">${dots(places.slice(at + 1, -1))}`,
  `<circle cx="${places[at].x}" cy="${places[at].y}" r="24"`,
  `<circle cx="${places[at].x}" cy="${places[at].y}" r="15"`,
]

/**
 * Draws the course at a stop. `course.svg`, which also serves as a picture elsewhere, shows the fourth stop: its
 * pieces for that stop are replaced by those for another.
 */
function picture(file: string): string {
  const at = places.findIndex(({ percent }) => file === `stage-${percent}.svg`)
  const here = drawnAt(Math.max(at, 0))
  return drawnAt(3).reduce((drawn, part, index) => drawn.replace(part, here[index]), course)
}

const checkpoint = (
  milestone: number,
  title: Words,
  words: Words,
  locked: Words,
  edition: unknown,
) => ({
  milestone,
  auto_play: '0',
  file_type: 'AUDIO',
  filename: `message-${milestone}.wav`,
  earned_header: inLanguageOf(edition, title),
  earned_text: inLanguageOf(edition, words),
  unearned_text: inLanguageOf(edition, locked),
})

const checkpoints = (edition: unknown) => [
  checkpoint(
    0,
    { en: 'Welcome to the harbour', fr: 'Bienvenue au port' },
    { en: 'A word from Captain June Okafor', fr: 'Un mot de la capitaine June Okafor' },
    { en: 'Unlocks at the start', fr: 'Au départ' },
    edition,
  ),
  checkpoint(
    20,
    { en: 'You passed the fish market!', fr: 'Vous avez passé le marché aux poissons !' },
    { en: 'Hear how your walk helps', fr: 'Écoutez comment votre marche aide' },
    { en: 'Unlocks after a fifth of the way', fr: 'Après un cinquième du parcours' },
    edition,
  ),
  checkpoint(
    100,
    { en: 'You made it!', fr: 'Vous avez réussi !' },
    { en: 'The whole team says thank you', fr: 'Toute l’équipe vous remercie' },
    { en: 'Unlocks at the finish', fr: 'À l’arrivée' },
    edition,
  ),
]

/** Returns the lengths that people can choose: in steps for Lighthouse Run, otherwise in miles. */
function lengths(edition: unknown) {
  const isLighthouseRun = demo.event.id === '2702'
  const [short, long] = isLighthouseRun ? [200, 6000] : [0.1, 3]
  const say = (words: Words) => inLanguageOf(edition, words)
  const unit = isLighthouseRun ? say({ en: 'steps', fr: 'pas' }) : 'mi'
  return [
    {
      id: 1,
      name: say({
        en: `Once along the pier (${short} ${unit})`,
        fr: `Le long du quai (${String(short).replace('.', ',')} ${unit})`,
      }),
      length: short,
    },
    {
      id: 2,
      name: say({
        en: `Around the harbour (${long} ${unit})`,
        fr: `Le tour du port (${long} ${unit})`,
      }),
      length: long,
    },
    // With a length of -1 people enter one.
    { id: 3, name: say({ en: 'Another distance', fr: 'Une autre distance' }), length: -1 },
  ]
}

/** Makes a short tone, as a WAV file with 8 bits per sample. */
function tone(): Blob {
  const rate = 8000
  const wave = Uint8Array.from(
    { length: rate * 0.3 },
    (_, at) => 128 + 40 * Math.sin((at * 2 * Math.PI * 440) / rate),
  )
  // The header of WAV files, as numbers of 32 bits.
  const [riff, wavefmt, data] = [0x46464952, [0x45564157, 0x20746d66], 0x61746164]
  const format = [16, 0x00010001, rate, rate, 0x00080001]
  const head = [riff, 36 + wave.length, ...wavefmt, ...format, data, wave.length]
  return new Blob([new Int32Array(head), wave], { type: 'audio/wav' })
}

const progress = perRegistration(() => ({ milestone: 0, duration: 0 }))

/** Whether participants hear recorded messages along the way. */
const hasMessages = () => ['halden', 'vog', 'prynulo'].includes(demo.event.edition)

/** The replies for recordings. Some editions have a course or AR experiences to unlock, others have neither. */
export const recording: DemoRoom = {
  settings: {
    halden: {
      motion_custom_map: 'true',
      motion_map_custom_length: 'true',
      motion_map_custom_completion_dialog: 'true',
      motion_prompt_continue_on_crash: 'true',
    },
    vog: {
      motion_custom_map: 'true',
      motion_map_custom_non_lightbox: 'true',
      motion_map_custom_marker: 'true',
      motion_map_custom_background: 'true',
      motion_map_custom_completion_dialog: 'true',
    },
    prynulo: { motion_custom_map: 'true', motion_map_custom_length: 'true' },
    prynebi: { motion_ar_enabled: 'true' },
  },
  links: {
    halden: {
      map_help: 'https://charity.example/course',
      motion_map_share: 'https://facebook.example/share?went=:distance&percent=:map_percent',
    },
    vog: { motion_map_share: 'https://twitter.example/share?went=:distance&on=:map' },
  },
  replies: [
    http.get('*/mobiles/:edition/getMotionMaps', ({ params }) => {
      if (demo.event.edition === 'vog') return HttpResponse.json(heartCourse)
      return HttpResponse.json({
        success: 1,
        data: places.map(({ percent }) => ({
          milestone: String(percent),
          filename: `stage-${percent}.svg`,
        })),
        motion_map_lengths_data: lengths(params.edition),
        motion_map_backgrounds_data: [],
        motion_map_markers_data: [],
      })
    }),
    http.get('*/mobiles/:edition/getMotionAR', () =>
      HttpResponse.json({
        success: 1,
        data: [
          { header: 'Snowflakes at the start', milestone: 0, scene_name: 'Snowflakes' },
          { header: 'The ice lantern', milestone: 0.1, scene_name: 'IceLantern' },
          { header: 'A winter fox', milestone: 2, scene_name: 'WinterFox' },
        ],
        total_activity_metric: 'miles',
      }),
    ),
    http.get('*/mobiles/:edition/getMotionAudio', ({ params }) =>
      HttpResponse.json(hasMessages() ? checkpoints(params.edition) : []),
    ),
    http.get('*/applications/:edition/mobile/maps/:file', ({ params }) =>
      HttpResponse.text(heartPicture(String(params.file)) ?? picture(String(params.file)), {
        headers: { 'content-type': 'image/svg+xml' },
      }),
    ),
    http.get(
      '*/applications/:edition/mobile/audio_messages/:file',
      () => new HttpResponse(tone(), { headers: { 'content-type': 'audio/wav' } }),
    ),
    http.get('*/mobiles/:edition/getFarthestMilestone', () => {
      const { milestone, duration } = progress()
      return HttpResponse.json({
        milestone_data: { farthest_milestone: milestone, farthest_duration: duration },
      })
    }),
    http.post('*/mobiles/:edition/setFarthestMilestone', ({ request }) => {
      const sent = new URL(request.url).searchParams
      progress().milestone = Number(sent.get('milestone'))
      progress().duration = Number(sent.get('duration'))
      return HttpResponse.json({ success: true })
    }),
    http.post('*/mobiles/:edition/insertMotionDetails', () => HttpResponse.json({ success: true })),
    http.post('*/mobiles/:edition/trackParticipantSendData', () =>
      HttpResponse.json({ success: true }),
    ),
  ],
}
