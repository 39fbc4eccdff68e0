import { closeDialog, createOLMbox } from '../core/dialogs/dialogs'
import { type Content, nothing } from '../core/drawing'
import { film } from '../core/parts/film'
import { picture } from '../core/parts/picture'
import { PL } from '../core/pl'
import { cleaned } from '../core/texts/outside-markup'
import { customHomeBadgeClick, type GroupId, joinGroup } from './groups'

export type Sponsor = {
  name: string
  active: string | number
  deleted_at?: string | null
  sponsor_type?: string | null
  /** A sponsor with an event is local, unless it is a presenting one. */
  event_esid?: string | null
  /** Odd, but kept: the address is never opened, but without one the logo can't be tapped. */
  url?: string | null
  size?: string | null
  image_url: string
  image_alt_text?: string | null
  /** 1 if a tap on the logo opens a dialog, with the texts below; otherwise analytics only counts the tap. */
  lightbox_details?: string | number | null
  header?: string | null
  body?: string | null
  lightbox_image_name?: string | null
  lightbox_image_url?: string | null
  lightbox_image_alt_text?: string | null
  button_text?: string | null
  /** "SPONSORBOOTH" for the sponsor's page in the app, or a link. */
  button_url?: string | null
  /** A group at the platform that participants join by a tap on the button, which may earn them a badge. */
  button_group_id?: GroupId
  sponsor_booth_html?: string | null
}

/** Opens the dialog with a sponsor's message and link, if the sponsor has one. */
export function openSponsorModal(sponsor: Sponsor): void {
  const { name, lightbox_details, header, body, button_text } = sponsor
  PL.gaTrackEvent('home', 'sponsor', `sponsor logo - ${name}`)
  // Sponsors without these details have no dialog: analytics only counts the tap.
  if (Number(lightbox_details) !== 1) return
  createOLMbox({
    title: cleaned(header ?? name),
    image: pictureOrFilm(sponsor),
    message: cleaned(body ?? ''),
    buttons: button_text ? [{ text: button_text, act: (dialog) => accept(dialog, sponsor) }] : [],
    close: () => PL.gaTrackEvent('home', 'sponsor', `${name} close`),
  })
}

function pictureOrFilm({
  lightbox_image_name: file,
  lightbox_image_url: url,
  lightbox_image_alt_text: description,
}: Sponsor): Content {
  if (!url) return nothing
  if (!file?.endsWith('.mp4')) return picture(url, description)
  return film(url)
}

/**
 * Does what the dialog's button says. Some buttons also add the participant to a group at the platform, which may
 * earn them a badge.
 */
function accept(dialog: HTMLDialogElement, sponsor: Sponsor): void {
  const { name, button_text, button_url, button_group_id, sponsor_booth_html } = sponsor
  // Odd, but kept: analytics gets the label without apostrophes.
  PL.gaTrackEvent('home', 'sponsor lightbox', (button_text ?? '').replaceAll("'", ''))
  if (button_url === 'SPONSORBOOTH') {
    joinGroup(button_group_id)
    closeDialog(dialog)
    PL.openSponsorBooth(name, sponsor_booth_html ?? '')
    return
  }
  // Also joins the group. The link opens outside the app, so the dialog is still there when people return.
  customHomeBadgeClick(button_url ?? '', button_group_id)
}
