import { appCfg } from '../core/config'
import { PL } from '../core/pl'
import { stored } from '../core/store'

/** While people hide their picture, the chat service has another in its place: theirs waits here. */
const ownPhoto = stored<string>('communityPhoto', 'registration')

export function keepCommunityPhoto(photo?: string): void {
  const isOwn = photo && photo !== appCfg.community_avatar
  if (isOwn) ownPhoto.keep(photo)
  PL.communityPhoto = isOwn ? photo : ownPhoto.read()
}
