/*
 * French heading and "view" label for an event's news.
 */
import type { eventNews as english } from '../en/event-news'

export const eventNews: Record<keyof typeof english, string> = {
  mobile_event_news_title: "Nouvelles de l'événement",
  mobile_event_news_view: 'Voir',
}
