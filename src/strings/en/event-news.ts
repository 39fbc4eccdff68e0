/**
 * Supplies the title of the event news and the label that opens an item.
 */
export const eventNews = {
  mobile_event_news_title: 'Event News',
  mobile_event_news_view: 'View',
}
