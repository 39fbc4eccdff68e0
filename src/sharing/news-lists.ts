import { appCfg } from '../core/config'
import { type Content, draw, drawEach, html, nothing } from '../core/drawing'
import { openOverApp } from '../core/links/links'
import { emptyNotice } from '../core/parts/notice'
import { picture } from '../core/parts/picture'
import { dateFromISO } from '../core/texts/dates'
import { cleaned } from '../core/texts/outside-markup'
import { labelFor, plain, text, textOf } from '../core/texts/text'
import type { TextKey } from '../strings'

/** A post of the event's Facebook page. */
export type FacebookNewsPost = {
  /** Only tells whether the post has a picture; `full_picture` shows. */
  picture: string | null
  full_picture?: string
  published: string
  content: string | null
  alternate: string
}

export type NewsTweet = { created_at: string; text: string }

export function printFacebookPage(posts: FacebookNewsPost[]): void {
  drawList('#event-news-facebook', drawEach(posts, drawPost))
}

export function printTwitterPage(tweets: NewsTweet[]): void {
  drawList('#event-news-twitter', drawEach(tweets, drawTweet))
}

function drawList(list: string, entries: Content[]): void {
  draw(list, entries.length > 0 ? entries : emptyNotice('newspaper', 'no_updates'))
}

function drawPost({ published, content, alternate, ...post }: FacebookNewsPost) {
  const time = published && publishedAt(dateFromISO(published))
  return html`<article class="card post" data-row="${published} ${alternate}">
    ${picture(post.picture && post.full_picture)}
    <small>${time}</small>
    <p>${beginningOf(content ?? '')}</p>
    ${/^https?:/i.test(alternate) ? viewButton(alternate, time) : nothing}
  </article>`
}

// Links with an empty `href` only do what their `@click` says.
const viewButton = (link: string, time: string) => html`<a
  href=""
  class="btn small ghost"
  @click=${() => openOverApp(link)}
  aria-label=${labelFor(time, 'mobile_event_news_view')}
  >${text('mobile_event_news_view')}</a
>`

/** "December 18, 2026  @  3:07pm", "18 décembre 2026 à 15 h 07" */
function publishedAt(time: Date): string {
  const date = plain('date_format', {
    ':month': time.toLocaleString(appCfg.db_language, { month: 'long' }),
    ':day': time.getDate(),
    ':year': time.getFullYear(),
  })
  if (appCfg.db_language === 'fr') {
    return `${date} à ${time.toLocaleTimeString('fr-CA', { hour: 'numeric', minute: '2-digit' })}`
  }
  // Odd, but kept: midnight is "0:00am".
  const hours = time.getHours()
  const minutes = String(time.getMinutes()).padStart(2, '0')
  return `${date}  @  ${hours > 12 ? hours - 12 : hours}:${minutes}${hours < 12 ? 'am' : 'pm'}`
}

/**
 * A text of up to 125 characters, or the beginning of a longer one. Odd, but kept: tablets show no formatting.
 */
function beginningOf(content: string): Content {
  const isWhole = content.length <= 125
  const beginning = isWhole ? content : `${content.slice(0, 121).replace(halfTag, '')}...`
  return appCfg.app_mode === 'tablet' ? textOf(beginning) : cleaned(beginning)
}

/** An unfinished tag or character reference at the end of the cut text, which would swallow the dots. */
const halfTag = /(<[^<>]*|&#?\w*)$/

function drawTweet({ created_at, text: tweet }: NewsTweet): Content {
  return html`<article class="card post" data-row=${created_at}>
    <b>${age(created_at)}</b>
    <p>${withLinks(textOf(tweet))}</p>
  </article>`
}

const minute = 60
const hour = 60 * minute
const day = 24 * hour
const month = 30 * day

/** "2 hours ago", or nothing for a malformed time. */
function age(created_at: string): Content {
  const seconds = Math.round(Date.now() / 1000) - Math.round(Date.parse(created_at) / 1000)
  if (Number.isNaN(seconds)) return nothing
  if (seconds < hour) return ago(seconds / minute, 'minute_text')
  if (seconds < day) return ago(seconds / hour, 'hour_text')
  if (seconds < month) return ago(seconds / day, 'day_text')
  return ago(seconds / month, 'month_text')
}

function ago(time: number, unit: TextKey): string {
  // With a slow device clock the age would be negative.
  const count = Math.max(Math.round(time), 0)
  const name = plain(unit)
  // In French "mois" is its own plural.
  const ending = count > 1 && !name.endsWith('s') ? 's' : ''
  const words = [`${count} ${name}${ending}`, plain('ago_text')]
  // "2 hours ago", "il y a 2 heures", "hace 2 horas". Spanish texts are in the table "fr", so `language` is that.
  return (appCfg.language === 'fr' ? words.reverse() : words).join(' ')
}

const webAddress = /\b(https?:\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|])/gi

/** Turns web addresses into links: after the split, they are the parts with odd indexes. */
function withLinks(tweet: string): Content {
  return tweet.split(webAddress).map((part, at) => (at % 2 ? link(part) : part))
}

const link = (address: string) =>
  html`<a href="" @click=${() => openOverApp(address)}>${address}</a>`
