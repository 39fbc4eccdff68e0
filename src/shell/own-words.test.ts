import { HttpResponse, http } from 'msw'
import { expect, test, vi } from 'vitest'
import { worker } from '../../demo'
import { open, signedIn, textIn } from '../../tests/open'
import { useEdition } from '../core/edition/editions'
import { PL } from '../core/pl'

/**
 * Some of the texts that charities can replace, with their places, by page. In the app's own words most look like
 * another text, so a mix-up of the two would only show here.
 */
const places = {
  'get-active': {
    mobile_get_active_not_authed_header: '#mobile_get_active_not_authed_div h2',
    mobile_get_active_not_authed_garmin_button: '#mobile_get_active_not_authed_container_garmin',
    mobile_get_active_my_activity_total_label: '#mobile_get_active_my_activity_total_label',
    mobile_get_active_team_activity_total_label: '#mobile_get_active_team_activity_total_label',
    mobile_get_active_my_activity_rankings_total_heading:
      '#mobile_get_active_my_activity_my_rankings thead',
    mobile_get_active_my_activity_team_total_teams:
      '#mobile_get_active_my_activity_team_rankings .sub',
  },
  home: {
    home_page_motion_not_authed_header: '.home_page_motion_not_authed_div h2',
    home_start_tracking: '#my_activity_start_tracking',
    home_kylmar_my_activity_rankings_total_heading: '#home_kylmar_my_activity_rankings thead',
    home_kylmar_my_activity_team_total_teams: '#home_kylmar_team_activity_rankings .sub',
    home_kylmar_edit_my_fundraising_page: '#home_edit_my_fundraising_page .of-runs',
    home_kylmar_event_website: '#home_event_website .of-runs',
    mobile_home_team_raised: '#team_progress_bar .row',
    request_team_donations: '#request_donations_button',
  },
}

test.each(Object.entries(places))('on %s the charity’s own texts show', async (page, texts) => {
  const strings = Object.fromEntries(Object.keys(texts).map((key) => [key, `Ours: ${key}`]))
  worker.use(http.get('*/getStrings', () => HttpResponse.json({ data: { strings } })))
  await open('my-account')
  signedIn()
  // In this edition all of the places show.
  useEdition('kylbra')
  await PL.getStrings()
  await open(page)
  const missing = () =>
    Object.entries(texts).filter(([key, place]) => !textIn(place).includes(strings[key]))
  await vi.waitFor(() => expect(missing()).toEqual([]))
})
