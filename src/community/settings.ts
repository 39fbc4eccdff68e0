import { appCfg } from '../core/config'
import { draw, find, html } from '../core/drawing'
import type { Page } from '../core/pages'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import { failureBox } from '../core/server/connection'
import { tellRefusal } from '../core/server/refusal'
import { address, fetchReply, isRefused } from '../core/server/request'
import { bare, text } from '../core/texts/text'
import { hasPicture } from './message'
import { accessCommunity } from './status'

/** What people decide about themselves, as the platform and analytics call it. */
const settings = {
  community_name_photo: 'name and photo',
  community_profile_page: 'profile',
  notify_posts: 'post replies',
  notify_likes: 'post likes',
  community_private_message: 'allow direct messages',
  notify_private_messages: 'direct messages',
} as const
type Setting = keyof typeof settings
const names = Object.keys(settings) as Setting[]

export const settingsPage: Page = {
  id: 'community-settings',
  markup: `
    <header class="page-header">
      <button class="back" data-action="communitySettingsBack"
        langLabel="community_profile_back_label"></button>
      <h1 langId="mobile_base_community_settings_title"></h1>
    </header>
    <div class="columns">
      <section class="card done">
        <img id="community_settings_image" class="photo" alt="">
        <b id="community_settings_name"></b>
        <h2 langBare="community_settings_update_photo_title"></h2>
        <p langId="community_settings_update_photo_subtitle"></p>
        <div class="actions">
          <button data-action="changeCommunityPhoto" data-args='["CameraRoll", "upload photo"]'><i
              class="icon-image"></i><span langId="community_settings_upload_photo"></span></button>
          <button data-action="changeCommunityPhoto" data-args='["Camera", "take photo"]'><i
              class="icon-camera"></i><span langId="community_settings_take_photo"></span></button>
        </div>
      </section>
      <div id="community_settings_switches"></div>
    </div>`,
  beforeShow() {
    markSection('Community')
    showPerson()
    updateCommunityUserSettings()
  },
}

async function showPerson(): Promise<void> {
  await PL.initializeStreamChannel()
  const picture = find<HTMLImageElement>('#community_settings_image')
  if (hasPicture(PL.communityPhoto)) picture?.setAttribute('src', PL.communityPhoto)
  else picture?.removeAttribute('src')
  draw('#community_settings_name', PL.streamChat?.user?.name ?? '')
}

type Values = Partial<Record<Setting, string | number | null>>

async function updateCommunityUserSettings(): Promise<void> {
  const place = '#community_settings_switches'
  draw(place, loadingNotice())
  const url = address('getUserCommunitySettings')
  const { reply, outcome } = await fetchReply<{ data?: Values }>(url, { silent: true })
  if (outcome === 'dropped') return
  if (reply?.data) PL.community_photo_hidden = Number(reply.data.community_name_photo) !== 1
  draw(place, reply?.data ? switches(reply.data) : failureNotice(updateCommunityUserSettings))
}

const switches = (values: Values) => html`<section class="card">
  ${names.map(
    (name) => html`<label class="switch">
      <span>
        ${bare(`toggle_setting_${name}_label`)}
        <small>${text(`toggle_setting_${name}_details`)}</small>
      </span>
      <input id="toggle_setting_${name}" type="checkbox" role="switch"
        ?checked=${Number(values[name]) === 1} @change=${() => change(name)} />
    </label>`,
  )}
</section>`

const toggle = (name: Setting) => find<HTMLInputElement>(`#toggle_setting_${name}`)

/** A switch that the platform has not stored goes back: else people would believe to be hidden. */
async function change(name: Setting): Promise<void> {
  const input = toggle(name)
  if (!input) return
  const isOn = input.checked
  PL.gaTrackEvent('account', 'community settings', `${settings[name]} ${isOn ? 'on' : 'off'}`)
  const picture = name === 'community_name_photo' && {
    user_image: isOn ? PL.communityPhoto : appCfg.community_avatar,
    user_id: PL.streamChat?.userID,
  }
  input.disabled = true
  const { reply, outcome } = await fetchReply(address('updateUserCommunitySetting'), {
    type: 'POST',
    data: { active: Number(isOn), setting: name, ...picture },
  })
  if (outcome === 'dropped') return
  input.disabled = false
  if (outcome === 'success' && !isRefused(reply)) {
    if (name === 'community_private_message') PL.community_allow_private_messages = isOn
    if (name === 'community_name_photo') PL.community_photo_hidden = !isOn
    return
  }
  input.checked = !isOn
  if (outcome === 'success') tellRefusal(reply)
  else if (outcome !== 'not sent') failureBox()
}

export function changeCommunityPhoto(source: 'Camera' | 'CameraRoll', label: string): unknown {
  PL.gaTrackEvent('account', 'community settings', label)
  return source === 'Camera'
    ? PL.cameraPictureAuthorization('communityCameraSettings')
    : PL.cameraRollAuthorization('communityCameraRollSettings')
}

export const communitySettingsBack = (): Promise<void> =>
  accessCommunity(toggle('community_private_message')?.checked ? 'private' : 'base')
