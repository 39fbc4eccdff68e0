import { thankYou } from './donors'
import type { Words } from './language'

/** A message for participants to send. Its type is 0 for asking, 1 for asking for a team, 2 for recruiting. */
export type Message = {
  type: 0 | 1 | 2
  /** A few words before the title. */
  header?: Words
  /** The title in the list. The demo replaces ":event" in it, as the platform does. */
  name: Words
  /** The text. The app replaces ":event_name" in it. */
  post: Words
}

const ofHarbourWalk: Record<string, Message> = {
  first_ask: {
    type: 0,
    header: { en: 'First ask', fr: 'Première demande' },
    name: {
      en: 'I’m walking in :event. Will you support me?',
      fr: 'Je participe à la :event. Me soutiendrez-vous ?',
    },
    post: {
      en: 'I’m walking in :event_name for better care close to home. Will you support me?',
      fr: 'Je participe à la :event_name pour de meilleurs soins près de chez nous. Me soutiendrez-vous ?',
    },
  },
  my_story: {
    type: 0,
    name: {
      en: 'My story: why I walk for my grandmother and for everyone who is waiting',
      fr: 'Mon histoire : pourquoi je marche pour ma grand-mère et pour tous ceux qui attendent',
    },
    post: {
      en: 'My grandmother waited for months. I walk so that others won’t have to.',
      fr: 'Ma grand-mère a attendu des mois. Je marche pour que d’autres n’aient plus à attendre.',
    },
  },
  halfway: {
    type: 0,
    name: {
      en: 'Halfway there! Help me reach my goal',
      fr: 'À mi-chemin ! Aidez-moi à atteindre mon objectif',
    },
    post: {
      en: 'I’m halfway to my goal. Every gift brings me closer!',
      fr: 'Je suis à mi-chemin de mon objectif. Chaque don compte !',
    },
  },
  twenty_five: {
    type: 0,
    name: { en: 'What $25 can do', fr: 'Ce que permettent 25 $' },
    post: {
      en: 'With $25 somebody gets a ride to their treatment & back.',
      fr: 'Avec 25 $, quelqu’un peut se rendre à son traitement et en revenir.',
    },
  },
  team_cheer: {
    type: 1,
    header: { en: 'Our team', fr: 'Notre équipe' },
    name: {
      en: 'Tide Walkers are at the start. Cheer us on!',
      fr: 'Les Tide Walkers sont au départ. Encouragez-nous !',
    },
    post: {
      en: 'Tide Walkers are ready for :event_name. Cheer us on with a gift!',
      fr: 'Les Tide Walkers sont prêts pour la :event_name. Encouragez-nous par un don !',
    },
  },
  last_call: {
    type: 0,
    name: { en: 'Last call: one week to go', fr: 'Dernier appel : plus qu’une semaine' },
    post: {
      en: 'Seven days until the start! There is still time to help.',
      fr: 'Plus que sept jours avant le départ ! Il est encore temps de nous aider.',
    },
  },
  join_us: {
    type: 2,
    name: { en: 'Walk with us!', fr: 'Marchez avec nous !' },
    post: {
      en: 'Tide Walkers have room for you. Join our team for :event_name!',
      fr: 'Il y a une place pour vous chez les Tide Walkers. Rejoignez-nous pour la :event_name !',
    },
  },
  bring_a_friend: {
    type: 2,
    name: { en: 'Bring a friend', fr: 'Amenez un ami' },
    post: {
      en: 'It’s more fun together: join my team and bring a friend.',
      fr: 'C’est plus amusant ensemble : rejoignez mon équipe et amenez un ami.',
    },
  },
}

const ofLighthouseRun: Record<string, Message> = {
  today: {
    type: 0,
    name: { en: 'Today I run', fr: 'Aujourd’hui, je cours' },
    post: {
      en: 'Today I run in :event_name. Follow me and give if you can!',
      fr: 'Aujourd’hui, je participe à la :event_name. Suivez-moi et donnez si vous le pouvez !',
    },
  },
}

const ofValleyRide: Record<string, Message> = {
  still_open: {
    type: 0,
    name: { en: 'I did it! Gifts are welcome for another month' },
    post: { en: 'What a ride! You can still give for another month.' },
  },
  team_total: {
    type: 1,
    header: { en: 'Our team' },
    name: { en: 'See what Northwind Riders have raised' },
    post: { en: 'Northwind Riders say thank you, and are still collecting.' },
  },
}

const ofMapleSchool: Record<string, Message> = {
  family: {
    type: 0,
    name: { en: 'Ask your family' },
    post: { en: 'My school helps children whose heart is ill. Will you help too?' },
  },
}

const ofOtherEvents: Record<string, Message> = {
  ask: {
    type: 0,
    name: { en: 'I’m taking part in :event. Will you support me?' },
    post: { en: 'I’m taking part in :event_name. Will you support me?' },
  },
  join: {
    type: 2,
    name: { en: 'Join my team!' },
    post: { en: 'There is room for you in my team for :event_name. Join us!' },
  },
}

const ofEvents: Record<string, Record<string, Message>> = {
  '2701': ofHarbourWalk,
  '2702': ofLighthouseRun,
  '3301': ofValleyRide,
  '4101': ofMapleSchool,
}

/** Returns the messages of an event, by their names. */
export const messagesOf = (event: string) => ofEvents[event] ?? ofOtherEvents

/** The posts that all events have: to share a page or a challenge, and to thank a donor. */
export const standingPosts: Record<string, Words> = {
  challenge: {
    en: 'I am taking part in a challenge for :event_name. Come and move with me!',
    fr: 'Je relève un défi pour la :event_name. Venez bouger avec moi !',
  },
  share_my_page: {
    en: 'Please visit my page for :event_name.',
    fr: 'Voici ma page pour la :event_name.',
  },
  share_my_page_team: {
    en: 'Please visit our team’s page for :event_name.',
    fr: 'Voici la page de notre équipe pour la :event_name.',
  },
  thank_you_donor: thankYou.post,
}
