import type { TextKey } from '../strings'
import { type Owner, pageNames, storyIds } from './owners'

/** The ids, classes and texts in which the three pages differ. */
type Segment = {
  owner: Owner
  header: string
  name: string
  /** The class of the figures, which ends with "_raised" and "_goal". */
  figures: string
  /** The label of the button for a new photo; missing if the photo can't be changed here. */
  photo?: TextKey
  link: { row: string; label: TextKey }
  preview: TextKey
  copy: TextKey
  /** The button that shares the page on Facebook; missing for companies, whose pages can't be shared. */
  share?: { label: TextKey; spoken: TextKey }
  /** The text of the button that opens the editor, and also the button's id. */
  edit: TextKey
  save: TextKey
  cancel: TextKey
}

/** Some texts of the team's page, such as "Save Story", also serve the other pages. */
const segments: Segment[] = [
  {
    owner: 'personal',
    header: 'personal_section',
    name: 'user_first_last_name',
    figures: 'myProgress_home',
    photo: 'mobile_personal_upload_image',
    link: {
      row: 'personalPageURL',
      label: 'mobile_general_personal_page_edit_personal_page_url',
    },
    preview: 'mobile_personal_view_page',
    copy: 'mobile_personal_page_copy_link',
    share: { label: 'mobile_personal_share_page', spoken: 'mobile_team_page_share_aria_label' },
    edit: 'mobile_personal_edit_my_story',
    save: 'mobile_personal_save',
    cancel: 'mobile_personal_cancel',
  },
  {
    owner: 'team',
    header: 'personal_team_section',
    name: 'personal_team_name',
    figures: 'pages_team_progress',
    photo: 'mobile_team_page_photo',
    link: { row: 'teamPageURL', label: 'mobile_general_team_page_edit_personal_page_url' },
    preview: 'mobile_team_page_preview',
    copy: 'mobile_team_page_copy_link',
    share: { label: 'mobile_team_page_share', spoken: 'mobile_team_page_share_aria_label' },
    edit: 'mobile_team_edit_my_story',
    save: 'mobile_general_team_save',
    cancel: 'mobile_team_page_cancel',
  },
  {
    owner: 'company',
    header: 'personal_company_section',
    name: 'personal_company_name',
    figures: 'pages_company_progress',
    link: {
      row: 'generalCompanyPageURL',
      label: 'mobile_general_pages_company_edit_personal_page_url',
    },
    preview: 'mobile_team_page_preview',
    copy: 'mobile_team_page_copy_link',
    edit: 'mobile_company_edit_my_story',
    save: 'mobile_general_team_save',
    cancel: 'mobile_team_page_cancel',
  },
]

export const segmentMarkup = (): string => segments.map(segment).join('')

/** The attributes of a control whose action gets the owner of the page. */
const acts = (action: string, owner: Owner) => `data-action="${action}" data-args='["${owner}"]'`

function segment(page: Segment): string {
  return `
    <section id="general_pages_${page.owner}_segment"
      class="columns ${page.owner === 'personal' ? '' : 'hidden'}">
      <div>${header(page)}${links(page)}</div>
      <div>${story(page)}${editor(page)}</div>
    </section>`
}

function header({ owner, header, name, figures }: Segment): string {
  return `
    <section id="${header}" class="card profile">
      <div class="photo ${owner}__thumb"></div>
      <div>
        <h2 class="${name}"></h2>
        <p class="${figures}_raised"></p>
        <p class="${figures}_goal sub"></p>
      </div>
    </section>`
}

/** Two elements contain the link: `general-pages.ts` can hide the outer, `home/role-controls.ts` the inner. */
function links({ owner, photo, link, preview, copy, share }: Segment): string {
  const photoButton = photo
    ? `<button id="${owner}-page-photo" ${acts('changePagePhoto', owner)}>
        <i class="icon-camera"></i><span langId="${photo}"></span></button>`
    : ''
  const shareButton = share
    ? `<button id="${owner}-page-share" langLabel="${share.spoken}" ${acts('sharePage', owner)}>
        <i class="icon-facebook"></i><span langId="${share.label}"></span></button>`
    : ''
  return `
    <section class="card">
      <div class="actions">
        <button id="${owner}-page-preview" ${acts('previewPage', owner)}>
          <i class="icon-eye"></i><span langId="${preview}"></span></button>
        ${photoButton}
        <button id="${owner}-page-copy-link" ${acts('copyPageLink', owner)}>
          <i class="icon-link"></i><span langId="${copy}"></span></button>
        ${shareButton}
      </div>
      <div id="${link.row}"><div id="${link.row}SubSection">
        <button id="${owner}-page-edit" class="editable" ${acts('editPageLink', owner)}>
          <span><small langId="${link.label}"></small>
            <span id="view-${pageNames[owner]}-url"></span></span>
          <i class="icon-pencil"></i>
        </button>
      </div></div>
    </section>`
}

function story({ owner, edit }: Segment): string {
  return `
    <section id="${storyIds(owner).story}" class="card">
      <button id="${edit}" class="editable ${owner}__story--js" ${acts('editStory', owner)}>
        <b langId="${edit}"></b><i class="icon-pencil"></i>
      </button>
      <div id="view-${pageNames[owner]}-text" class="prose"><p langId="loading_text"></p></div>
    </section>`
}

/** Stories are edited in the text field or, if the back end keeps markup, in the editor below it. */
function editor({ owner, edit, save, cancel }: Segment): string {
  const name = pageNames[owner]
  return `
    <section id="${storyIds(owner).editor}" class="writing hidden">
      <div class="toolbar">
        <button id="save-${name}-btn" class="btn small" langId="${save}"
          ${acts('saveStory', owner)}></button>
        <button id="cancel-${name}-btn" langId="${cancel}" ${acts('cancelStory', owner)}></button>
      </div>
      <textarea id="edit-${name}-text-general" langLabel="${edit}"></textarea>
      <div class="editor">
        <div id="edit-${name}-text-toolbar"></div>
        <div id="edit-${name}-text-general-wysiwyg" class="prose" role="textbox"
          aria-multiline="true" langLabel="${edit}"></div>
      </div>
    </section>`
}
