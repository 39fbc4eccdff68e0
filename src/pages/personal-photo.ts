import { appCfg } from '../core/config'
import { all } from '../core/drawing'
import { PL } from '../core/pl'
import { ajaxRequest, type ServerReply, withValues } from '../core/request'
import { fixProtocol } from '../core/utilities'

/** Shows the picture of the participant's page wherever it stands. */
export async function loadPersonalPagePhoto(): Promise<void> {
  await ajaxRequest<ServerReply<{ photo_url?: string | null }>>({
    url: `${appCfg.server_url}/personalPagePhoto`,
    type: 'GET',
    data: { event_esid: appCfg.event_esid },
    dataType: 'json',
    silent: true,
    success({ data }) {
      PL.personalPagePhoto = data?.photo_url ?? ''
      showPhoto(PL.personalPagePhoto)
    },
  })
}

function showPhoto(photo: string): void {
  const places = all('.personal__thumb, .fundraising_header_image')
  const fill = (picture: string) => {
    for (const place of places) place.style.backgroundImage = picture
  }
  if (!photo) return fill('')
  // The former picture stays until the new one has loaded; the random value keeps caches out.
  const picture = new Image()
  picture.onload = () => fill(`url("${CSS.escape(picture.src)}")`)
  picture.src = withValues(fixProtocol(photo), { refresh: Math.random() })
}
