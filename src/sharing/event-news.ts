import { draw, find, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { emptyNotice, failureNotice, loadingNotice } from '../core/parts/notice'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import {
  address,
  fetchReply,
  isRefused,
  type Outcome,
  type ServerReply,
} from '../core/server/request'
import './event-news.css'
import {
  type FacebookNewsPost,
  type NewsTweet,
  printFacebookPage,
  printTwitterPage,
} from './news-lists'

type NewsFeedReply = ServerReply & { facebook?: FacebookNewsPost[]; twitter?: NewsTweet[] }

const bar = 'event-news-tabs'
const tabs = tabSet({
  showFacebookNews: {
    bar,
    id: 'event-news-facebook-tab',
    label: 'mobile_social_channels_labels_facebook',
    panel: '#event-news-facebook',
  },
  showTwitterNews: {
    bar,
    id: 'event-news-twitter-tab',
    label: 'mobile_social_channels_labels_twitter',
    panel: '#event-news-twitter',
  },
})

export const newsTabs = tabs.tabTaps

export const eventNews: Page = {
  id: 'event-news',
  markup: `
    <header class="page-header">
      <button class="back" data-action="changePage" data-args='["#my-account"]'
        langLabel="back_to_settings"></button>
      <h1 id="mobile_event_news_title" langId="mobile_event_news_title"></h1>
    </header>
    ${tabs.tabBar(bar, { hiddenAtFirst: 'bar' })}
    <div id="event-news-facebook" class="news"></div>
    <div id="event-news-twitter" class="news hidden"></div>`,
  show: showNews,
}

const hasNews = () => find('#event-news .post') !== undefined

/** Loads the news at each visit; those of the last visit stay until then. */
async function showNews(): Promise<void> {
  if (!hasNews()) draw('#event-news-facebook', loadingNotice())
  const outcome = await loadPageNews()
  const isWaiting = find('#event-news-facebook .pl-ui-loader') !== undefined
  if (isWaiting && outcome !== 'dropped') draw('#event-news-facebook', failureNotice(showNews))
}

/**
 * Loads the news, and notes in `PL.showNewsFeed` whether My Account offers them.
 * Odd, but kept: the note is a text, "true" or "false".
 */
export async function loadPageNews(): Promise<Outcome> {
  // This edition for schools has no news.
  if (isEdition('zevelm')) {
    PL.showNewsFeed = 'false'
    return 'success'
  }
  const { reply, outcome } = await fetchReply<NewsFeedReply>(address('getRssFeed'), {
    silent: true,
    onlyLatest: 'news',
  })
  if (reply) drawNews(reply)
  return outcome
}

/** Draws the news, with a tab for each network that has some. */
function drawNews(reply: NewsFeedReply): void {
  if (isRefused(reply)) return
  const { facebook, twitter } = reply
  PL.showNewsFeed = String(Boolean(facebook || twitter))
  if (twitter) printTwitterPage(twitter)
  if (facebook) printFacebookPage(facebook)
  showIf(Boolean(facebook || twitter), `#${bar}`)
  showIf(Boolean(facebook), '#event-news-facebook-tab')
  showIf(Boolean(twitter), '#event-news-twitter-tab')
  if (!twitter) tabs.showTab('showFacebookNews')
  else if (!facebook) tabs.showTab('showTwitterNews')
  if (!facebook && !twitter && !hasNews()) {
    draw('#event-news-facebook', emptyNotice('newspaper', 'no_updates'))
  }
}
