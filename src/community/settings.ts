import { appCfg } from '../core/config'
import { draw, find, html } from '../core/drawing'
import type { Page } from '../core/pages'
import { block } from '../core/parts/forms'
import { failureNotice, loadingNotice } from '../core/parts/notice'
import { markSection } from '../core/parts/sections'
import { PL } from '../core/pl'
import { address, becomeLatest, fetchReply } from '../core/server/request'
import { type Answer, save, toPlatform } from '../core/server/save'
import { bare, plain, text } from '../core/texts/text'
import { face } from './message'
import { accessCommunity } from './status'

/** The settings by the platform's names, with those that analytics gets. */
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
  // The class "done" centres a card's content.
  markup: `
    <header class="page-header">
      <button class="back" data-action="communitySettingsBack"
        langLabel="community_profile_back_label"></button>
      <h1 langId="mobile_base_community_settings_title"></h1>
    </header>
    <div class="columns">
      <section class="card done">
        <h2 langBare="community_settings_update_photo_title"></h2>
        <p langId="community_settings_update_photo_subtitle"></p>
        <img id="community_settings_image" class="photo" alt=""><b class="avatar"></b>
        <b id="community_settings_name"></b>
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
  // The neutral picture, which the styles hide while there is a photo.
  draw('#community-settings .avatar', face())
  const picture = find<HTMLImageElement>('#community_settings_image')
  if (PL.communityPhoto) picture?.setAttribute('src', PL.communityPhoto)
  else picture?.removeAttribute('src')
  draw('#community_settings_name', PL.streamChat?.user?.name ?? '')
}

type Values = Partial<Record<Setting, string | number | null>>

async function loadSettings(): Promise<Values | undefined> {
  type Reply = { data?: Values }
  const { reply } = await fetchReply<Reply>(address('getUserCommunitySettings'), { silent: true })
  if (reply?.data) PL.community_photo_hidden = Number(reply.data.community_name_photo) !== 1
  return reply?.data
}

/** Returns whether the participant hides their picture; `undefined` if the platform doesn't answer. */
export async function isCommunityPhotoHidden(): Promise<boolean | undefined> {
  if (PL.community_photo_hidden === undefined) await loadSettings()
  return PL.community_photo_hidden
}

async function updateCommunityUserSettings(): Promise<void> {
  const place = '#community_settings_switches'
  if (!find(`${place} input`)) draw(place, loadingNotice())
  const unblock = block(place)
  const stillCounts = becomeLatest('community settings')
  const values = await loadSettings()
  // After a newer call the switches stay blocked until that is answered, because its answer would undo a change.
  if (!stillCounts()) return
  unblock()
  draw(place, values ? switches(values) : failureNotice(updateCommunityUserSettings))
}

const switches = (values: Values) => html`<section class="card">
  ${names.map(
    (name) => html`<label class="switch">
      <span>
        ${bare(`toggle_setting_${name}_label`)}
        <small>${text(`toggle_setting_${name}_details`)}</small>
      </span>
      <input id="toggle_setting_${name}" type="checkbox" role="switch"
        data-on=${plain('switch_on')} data-off=${plain('switch_off')}
        ?checked=${Number(values[name]) === 1} @change=${() => change(name)} />
    </label>`,
  )}
</section>`

const toggle = (name: Setting) => find<HTMLInputElement>(`#toggle_setting_${name}`)

async function change(name: Setting): Promise<void> {
  const isOn = toggle(name)?.checked === true
  PL.gaTrackEvent('account', 'community settings', `${settings[name]} ${isOn ? 'on' : 'off'}`)
  // Until the platform has answered, nobody knows whether the picture is hidden.
  if (name === 'community_name_photo') PL.community_photo_hidden = undefined
  const { isTaken, isHere } = await save({
    name: bare(`toggle_setting_${name}_label`),
    from: toggle(name)?.closest('label'),
    send: () => send(name, isOn),
  })
  // Loads the platform's values again, since a switch must not show a setting that wasn't saved.
  if (!isTaken) return isHere ? updateCommunityUserSettings() : undefined
  if (name === 'community_private_message') PL.community_allow_private_messages = isOn
  if (name === 'community_name_photo') PL.community_photo_hidden = !isOn
  // Finds the switch again, because the settings may have been drawn anew.
  const input = toggle(name)
  if (input) input.checked = isOn
}

async function send(setting: Setting, isOn: boolean): Promise<Answer> {
  const data = { active: Number(isOn), setting }
  const url = address('updateUserCommunitySetting')
  if (setting !== 'community_name_photo') return toPlatform(url, { data })()
  // For this setting the platform also changes the picture, for which it needs the chat user's id.
  if (!(await PL.initializeStreamChannel())) return { outcome: 'not sent' }
  const user_image = (isOn && PL.communityPhoto) || appCfg.community_avatar
  return toPlatform(url, { data: { ...data, user_image, user_id: PL.streamChat?.userID } })()
}

export function changeCommunityPhoto(source: 'Camera' | 'CameraRoll', label: string): unknown {
  PL.gaTrackEvent('account', 'community settings', label)
  // The room `photos` knows by these names that the picture is for the settings.
  return source === 'Camera'
    ? PL.cameraPictureAuthorization('communityCameraSettings')
    : PL.cameraRollAuthorization('communityCameraRollSettings')
}

/** Leads to the private chats, or to the posts if private messages are switched off. */
export const communitySettingsBack = (): Promise<void> =>
  accessCommunity(toggle('community_private_message')?.checked ? 'private' : 'base')
