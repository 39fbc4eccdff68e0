import { type Content, showIf } from '../core/drawing'
import { isEdition } from '../core/edition/editions'
import type { Page } from '../core/pages'
import { emptyNotice, failureNotice, loadingNotice, showInPlaceOfList } from '../core/parts/notice'
import { tabSet } from '../core/parts/tabs'
import { PL } from '../core/pl'
import { address, fetchReply, isRefused, type ServerReply } from '../core/server/request'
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

/** Shows a notice on the first tab, unless that still has news from the last visit. */
const showInPlaceOfNews = (notice: Content) => showInPlaceOfList('#event-news-facebook', notice)

function showNews(): Promise<void> {
  showInPlaceOfNews(loadingNotice())
  return loadPageNews()
}

/**
 * Loads the news, and notes in `PL.showNewsFeed` whether My Account offers them.
 * Odd, but kept: the note is a text, "true" or "false".
 */
export async function loadPageNews(): Promise<void> {
  // This edition for schools has no news.
  if (isEdition('zevelm')) {
    PL.showNewsFeed = 'false'
    return
  }
  const { reply, outcome } = await fetchReply<NewsFeedReply>(address('getRssFeed'), {
    silent: true,
    onlyLatest: 'news',
  })
  if (reply && !isRefused(reply)) drawNews(reply)
  else if (outcome !== 'dropped') showInPlaceOfNews(failureNotice(showNews))
}

/** Draws the news, with a tab for each network that has some. */
function drawNews({ facebook, twitter }: NewsFeedReply): void {
  PL.showNewsFeed = String(Boolean(facebook || twitter))
  if (twitter) printTwitterPage(twitter)
  if (facebook) printFacebookPage(facebook)
  showIf(Boolean(facebook || twitter), `#${bar}`)
  showIf(Boolean(facebook), '#event-news-facebook-tab')
  showIf(Boolean(twitter), '#event-news-twitter-tab')
  if (!twitter) tabs.showTab('showFacebookNews')
  else if (!facebook) tabs.showTab('showTwitterNews')
  if (!facebook && !twitter) showInPlaceOfNews(emptyNotice('newspaper', 'no_updates'))
}
