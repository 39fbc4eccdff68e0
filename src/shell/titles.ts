/*
 * Fills the headings of the section pages with their texts and resets each page to the title of
 * its first tab. The tables map the id of an element to the key of its text. All titles of a group
 * are drawn, the hidden ones too, before one is shown and the others are hidden. Subtitles have no
 * variants for tabs, and the titles of the team page depend on the edition.
 */
import { isSchoolEdition } from '../core/config'
import { draw, hide, show } from '../core/drawing'
import { text } from '../core/text'
import type { TextKey } from '../strings'

/** The titles of the section pages: the first shows, the others belong to the page's other tabs. */
const titles: Record<string, TextKey>[] = [
  {
    mobile_base_messages_title: 'mobile_send_messages_title',
    mobile_scheduled_posts_social_title: 'mobile_scheduled_posts_social_title',
    mobile_base_messages_recruit_title: 'mobile_base_messages_recruit_title',
  },
  {
    mobile_base_fundraise_title: 'mobile_donations_title',
    mobile_team_donations_title: 'mobile_team_donations_title',
    mobile_process_donations_cash_check_title: 'mobile_process_donations_cash_check_title',
    mobile_make_donations_title: 'mobile_make_donations_title',
  },
  {
    mobile_general_pages_title: 'mobile_general_pages_personal_title',
    mobile_general_pages_team_title: 'mobile_general_pages_team_title',
    mobile_general_pages_company_title: 'mobile_general_pages_company_title',
    mobile_general_pages_filters_title: 'mobile_general_pages_filters_title',
  },
]

/**
 * These are only drawn, neither shown nor hidden, because they have no siblings for other tabs.
 */
const subtitles: Record<string, TextKey> = {
  mobile_base_messages_subtitle: 'mobile_send_messages_subtitle',
  mobile_base_fundraise_subtitle: 'mobile_donations_subtitle',
}

/**
 * School editions draw these two instead of the single title `mobile_general_team_title`.
 */
const schoolTitles: Record<string, TextKey> = {
  mobile_qmr_team_title: 'my_school',
  mobile_qmr_team_achievements_title: 'mobile_qmr_team_achievements_title',
}

/**
 * Can run again at any time, but then each group is back at its first title, whichever tab is
 * open.
 */
export function setInitialPageTitles(): void {
  for (const group of titles) {
    drawAll(group)
    // String keys like these keep the order in which they are written, so the order in `titles`
    // decides what shows. The first group shows `mobile_base_messages_title` and hides the two
    // after it.
    const [first, ...others] = Object.keys(group)
    show(`#${first}`)
    for (const other of others) hide(`#${other}`)
  }
  drawAll(subtitles)
  // The edition is asked at each call, so it must be known before the titles are drawn.
  if (isSchoolEdition()) drawAll(schoolTitles)
  else drawAll({ mobile_general_team_title: 'mobile_general_team_title' })
}

/**
 * Ids and text keys often differ: the element `mobile_base_messages_title` gets the text
 * `mobile_send_messages_title`.
 */
function drawAll(labels: Record<string, TextKey>): void {
  for (const [id, key] of Object.entries(labels)) draw(`#${id}`, text(key))
}
