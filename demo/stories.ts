import type { Words } from './language'

/** The stories of participants' pages, by the ids of the event and the person. */
export const stories: Record<string, Words> = {
  '2701-4410201': {
    en: `<p>Hello, I’m Ana. I walk the harbour with <b>Tide Walkers</b>, eleven friends who met at the hospital where my grandmother got well again.</p><p>What your gift does:</p><ul><li>$25 pays a ride to treatment</li><li>$100 pays a night near the ward for a parent</li></ul><p>Read <a href="https://tidewalkers.example/story?from=page&amp;lang=en">how our team began</a>. Thank you for walking with me!</p>`,
    fr: `<p>Bonjour, je m’appelle Ana. Je marche autour du port avec <b>Tide Walkers</b>, onze amis qui se sont connus à l’hôpital où ma grand-mère a guéri.</p><p>Ce que permet votre don :</p><ul><li>25 $ paient un trajet jusqu’au traitement</li><li>100 $ paient une nuit près du service pour un parent</li></ul><p>Lisez <a href="https://tidewalkers.example/story?from=page&amp;lang=fr">comment notre équipe est née</a>. Merci de marcher avec moi !</p>`,
  },
  '2702-4410201': {
    en: '<p>Two laps around the lighthouse, one for each of my boys.</p>',
  },
  // Written on the charity's site, whose editor offers more than the app's.
  '3301-4410201': {
    en: `<h2 style="color: #13795b">Why I ride</h2><p style="text-align: center"><img src="https://platform.example/pictures/ride.svg" alt="The valley" width="240"></p><p>My father rode this valley <span style="background-color: #fff3a3">every summer</span>.</p><table border="1"><tbody><tr><th>Gift</th><th>What it does</th></tr><tr><td>$50</td><td>An hour of research</td></tr></tbody></table>`,
  },
  '4101-4410401': {
    en: '<p>I am in grade six and I jump rope for hearts. Can you help me?</p>',
  },
  // The back ends of the River Walk and the Lake Swim store stories without markup.
  '4201-4410401': { en: 'I walk along the river with my aunt.\nShe has a new heart!' },
  '4202-4410401': { en: '<p>Three hills, one day, and <i>a lot</i> of snacks.</p>' },
  '4203-4410401': { en: 'We swim across the lake.\nEvery length counts.' },
}

export const teamStory = (name: string): Words => ({
  en: `<p>We are <b>${name}</b>. Walk, give or cheer with us!</p>`,
  fr: `<p>Nous sommes <b>${name}</b>. Marchez, donnez ou encouragez avec nous !</p>`,
})

export const companyStory = (name: string): Words => ({
  en: `${name} doubles every gift of its people.`,
})
