import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { stored } from '../core/store'

/** The participant's own picture. While people hide theirs, the chat service only has a placeholder. */
const ownPhoto = stored<string>('communityPhoto', 'registration')

/** Takes over the participant's picture; for the placeholder or none, the one kept on the device. */
export function keepCommunityPhoto(photo?: string): void {
  const isOwn = photo && photo !== appCfg.community_avatar
  if (isOwn) ownPhoto.keep(photo)
  PL.communityPhoto = isOwn ? photo : ownPhoto.read()
}
