import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { stored } from '../core/store'

/** The participant's picture, kept on the device while the chat service has the hidden one's placeholder. */
const ownPhoto = stored<string>('communityPhoto', 'registration')

export function keepCommunityPhoto(photo?: string): void {
  const isOwn = photo && photo !== appCfg.community_avatar
  if (isOwn) ownPhoto.keep(photo)
  PL.communityPhoto = isOwn ? photo : ownPhoto.read()
}
