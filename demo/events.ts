/*
 * Supplies the demo's events as plain objects that are built once, when the module loads, with
 * what the played people have raised in them. Dates are worked out from `today` and `saturday`, so
 * the events stay spread over past, present and coming weeks whenever the demo runs. An event
 * keeps its registrations by person id, and the reply files work with the session's event and
 * registration, writing new gifts and goals into the latter. Lucide icons come in as SVG text
 * through `?raw`, and `logo` sets them on a coloured tile.
 */
import bike from 'lucide-static/icons/bike.svg?raw'
import flag from 'lucide-static/icons/flag.svg?raw'
import flower from 'lucide-static/icons/flower-2.svg?raw'
import footprints from 'lucide-static/icons/footprints.svg?raw'
import graduationCap from 'lucide-static/icons/graduation-cap.svg?raw'
import hand from 'lucide-static/icons/hand-heart.svg?raw'
import heart from 'lucide-static/icons/heart.svg?raw'
import lamp from 'lucide-static/icons/lamp.svg?raw'
import medal from 'lucide-static/icons/medal.svg?raw'
import mountain from 'lucide-static/icons/mountain.svg?raw'
import snowflake from 'lucide-static/icons/snowflake.svg?raw'
import star from 'lucide-static/icons/star.svg?raw'
import waves from 'lucide-static/icons/waves.svg?raw'
import harbourLogo from '../apps/halden/logo.svg?raw'
import type { EditionCode } from '../src/core/edition/editions'
import { saturday, today } from './dates'
import type { Words } from './language'

/**
 * Amounts are in dollars, with cents as a fraction. Nothing caps `achieved` at `goal`: Valley Ride
 * has 2650 of 2500, which the fundraising reply shows as 106 percent. Where `donors.ts` lists the
 * donors of a registration, their gifts have to add up to `achieved`, as 250 + 150 + 500 + 200 +
 * 25 + 109.5 = 1234.5 do for Ana's Harbour Walk.
 */
type Progress = { achieved: number; goal: number }

/** What a participant has raised in an event, with their team and company. */
export type Registration = Progress & {
  /**
   * Left out for people who take part alone, as in the Lighthouse Run. The team's total includes
   * the participant's own gifts: Tide Walkers have 5480, which is Ana's 1234.5 and the 4245.5 of
   * `harbourTeamDonors`. `captain` decides whether the back end accepts a new team goal.
   */
  team?: Progress & { id: string; name: string; captain: boolean }
  /**
   * The fundraising reply takes the mere presence of this object as a sign that there is company
   * fundraising, so leave it out rather than fill it with zeros.
   */
  company?: Progress & {
    /**
     * A number, unlike the ids of teams and events, so a strict comparison with an id from a URL
     * needs a conversion.
     */
    id: number
    name: string
    coordinator: boolean
    /**
     * Written by hand and not counted from the registrations: Northwind Marine claims 6 teams and
     * 48 participants, though the demo has data for one team of it.
     */
    teams: number
    participants: number
  }
}

/** The editions of the demo's events. The app doesn't know the last three, as can happen on the real platform. */
export type Edition = EditionCode | 'riverwalk' | 'threehills' | 'lakeswim'

/**
 * One event can hold several people of an account. The Lighthouse Run has 320 raised for Ana and 0
 * for Leo, so the same event gives different pages depending on the session's user.
 */
export type DemoEvent = {
  /**
   * Has to be unique. Other files look up donors, stories, sponsors and settings by this text, so
   * a changed id must be changed there too, or the event silently loses them.
   */
  id: string
  /**
   * Several events may share an edition, as Harbour Walk and Lighthouse Run do; settings that are
   * keyed by edition then apply to both.
   */
  edition: Edition
  /**
   * English is given for all events and French for some; replies pick the text with
   * `inLanguageOf`.
   */
  name: Words
  /** The name that the app shows instead of `name`, if the charity wants another one. */
  display_name?: string
  /** The day; `saturday(3)` is the Saturday in three weeks. */
  date: string
  /**
   * SVG markup, not an address. Drawn logos use a 36-unit square from -6 to 30, which leaves a
   * margin of 6 around Lucide's 24-unit icon; the icon's strokes take `currentColor`, hence the
   * white `color` on the outer element.
   */
  logo: string
  /** The event's own settings, such as `background_color` for its pages. */
  settings?: Record<string, string>
  /** The account's participants in the event, by their ids. */
  registrations: Record<string, Registration>
}

/** The ids of the people, who are in `state.ts`. */
const [ana, leo, kim] = ['4410201', '4410202', '4410401']

/** Draws a logo: a white icon on a coloured background. */
const logo = (icon: string, colour: string) => `
  <svg xmlns="http://www.w3.org/2000/svg" viewBox="-6 -6 36 36" color="#fff">
    <rect x="-6" y="-6" width="36" height="36" rx="11" fill="${colour}"/>
    ${icon}
  </svg>`

/** Ana's events: one to come, one today and one that is over. */
export const anasEvents: DemoEvent[] = [
  {
    id: '2701',
    edition: 'halden',
    name: { en: 'Harbour Walk', fr: 'Marche du port' },
    date: saturday(20),
    logo: harbourLogo,
    registrations: {
      [ana]: {
        achieved: 1234.5,
        goal: 2000,
        team: { id: '901', name: 'Tide Walkers', captain: true, achieved: 5480, goal: 8000 },
      },
    },
  },
  {
    id: '2702',
    edition: 'halden',
    name: { en: 'Lighthouse Run', fr: 'Course du phare' },
    date: today,
    logo: harbourLogo,
    registrations: {
      [ana]: { achieved: 320, goal: 500 },
      [leo]: { achieved: 0, goal: 250 },
    },
  },
  {
    id: '3301',
    edition: 'zevora',
    name: { en: 'Valley Ride' },
    display_name: 'Northwind Valley Ride',
    date: saturday(-3),
    logo: logo(bike, '#13795b'),
    registrations: {
      [ana]: {
        achieved: 2650,
        goal: 2500,
        team: { id: '902', name: 'Northwind Riders', captain: false, achieved: 9120, goal: 12000 },
        company: {
          id: 31,
          name: 'Northwind Marine',
          coordinator: true,
          achieved: 31480,
          goal: 50000,
          teams: 6,
          participants: 48,
        },
      },
    },
  },
]

/** Makes an event in which Kim takes part with a team. */
const ofKim = (
  id: string,
  edition: Edition,
  name: string,
  [icon, colour]: [string, string],
  achieved: number,
  date = saturday(8),
): DemoEvent => ({
  id,
  edition,
  name: { en: name },
  date,
  logo: logo(icon, colour),
  registrations: {
    [kim]: {
      achieved,
      goal: 500,
      team: {
        id: `9${id}`,
        name: 'The Otters',
        captain: false,
        achieved: 3 * achieved,
        goal: 2000,
      },
    },
  },
})

/** Kim's events, in other editions and with other fundraising back ends. */
export const kimsEvents: DemoEvent[] = [
  {
    id: '4101',
    edition: 'zevelm',
    name: { en: 'Maple School Heart Week' },
    date: saturday(3),
    logo: logo(heart, '#b3261e'),
    settings: { background_color: '#fdf0ef' },
    registrations: {
      [kim]: {
        achieved: 85,
        goal: 150,
        team: { id: '911', name: 'Maple School', captain: false, achieved: 4120, goal: 7500 },
      },
    },
  },
  {
    id: '4102',
    edition: 'zevund',
    name: { en: 'Oak School Heart Challenge' },
    date: saturday(4),
    logo: logo(heart, '#7a1f5c'),
    registrations: {
      [kim]: {
        achieved: 60,
        goal: 200,
        team: { id: '915', name: 'Oak School', captain: false, achieved: 1310, goal: 5000 },
      },
    },
  },
  {
    id: '4103',
    edition: 'nuveta',
    name: { en: 'Lantern Parade', fr: 'Parade des lanternes' },
    date: saturday(7),
    logo: logo(star, '#5b3a9e'),
    registrations: { [kim]: { achieved: 640, goal: 1000 } },
  },
  {
    id: '4104',
    edition: 'zevosk',
    name: { en: 'Pine School Jump Day' },
    date: saturday(5),
    logo: logo(graduationCap, '#0b6b52'),
    registrations: {
      [kim]: {
        achieved: 0,
        goal: 100,
        team: { id: '916', name: 'Pine School', captain: true, achieved: 9240, goal: 15000 },
      },
    },
  },
  ofKim('4105', 'kylop', 'Kylmar City Run', [flag, '#b3261e'], 320),
  ofKim('4106', 'kylbra', 'Kylmar Heroes Run', [medal, '#8a4b08'], 260),
  ofKim('4107', 'prynulo', 'Tellgrove Walk', [flower, '#5b3a9e'], 180, today),
  ofKim('4108', 'prynebi', 'Winter Lights Walk', [snowflake, '#1f5fbf'], 210, today),
  ofKim('4109', 'nuv', 'Lamplight Walk', [lamp, '#7a5a00'], 140),
  ofKim('4110', 'sopril', 'Kindness Weeks', [hand, '#0b6b52'], 90),
  ofKim('4111', 'gestal', 'Anniversary Walk', [star, '#a3195b'], 110, today),
  ofKim('4112', 'vog', 'Garden City Ride', [bike, '#3c6e13'], 240, today),
  ofKim('4113', 'pavilu', 'Million Steps Walk', [footprints, '#0b5f8a'], 75),
  // The fundraising back ends of these three editions offer fewer functions.
  {
    id: '4201',
    edition: 'riverwalk',
    name: { en: 'River Walk' },
    date: saturday(6),
    logo: logo(footprints, '#0b5f8a'),
    settings: { api_classname: 'RallyboundClass' },
    registrations: {
      [kim]: {
        achieved: 40,
        goal: 100,
        team: { id: '912', name: 'River Otters', captain: true, achieved: 310, goal: 1000 },
      },
    },
  },
  {
    id: '4202',
    edition: 'threehills',
    name: { en: 'Three Hills Hike' },
    date: saturday(9),
    logo: logo(mountain, '#6b4d12'),
    settings: { api_classname: 'DonorDriveClass' },
    registrations: {
      [kim]: {
        achieved: 75,
        goal: 200,
        team: { id: '913', name: 'Hill Goats', captain: true, achieved: 640, goal: 1500 },
      },
    },
  },
  {
    id: '4203',
    edition: 'lakeswim',
    name: { en: 'Lake Swim' },
    date: saturday(12),
    logo: logo(waves, '#1f5fbf'),
    settings: { api_classname: 'ArtezClass' },
    registrations: {
      [kim]: {
        achieved: 20,
        goal: 80,
        team: { id: '914', name: 'Lake Ducks', captain: true, achieved: 200, goal: 600 },
        company: {
          id: 32,
          name: 'Lakeside Books',
          coordinator: true,
          achieved: 900,
          goal: 2000,
          teams: 2,
          participants: 9,
        },
      },
    },
  },
]

/**
 * The array is new at each call, but the event objects in it are the same ones, so a change to an
 * event shows up in later calls.
 */
export const events = () => [...anasEvents, ...kimsEvents]
