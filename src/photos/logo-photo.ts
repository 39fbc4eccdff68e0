import { appCfg } from '../core/config'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { getPicture, loadImage, type PictureSource } from './picture'

/**
 * A photo with the edition's logo in its corner waits for the next share: that of the tapped Facebook button.
 * No page of these editions offers it.
 */
export async function sharePhotoWithLogo(source: PictureSource): Promise<void> {
  const photo = await whilePeriod(getPicture(source))
  const logo = photo && (await whilePeriod(loadImage(appCfg.logo).catch(() => new Image())))
  if (!logo) return
  const width = photo.width / 5
  const height = logo.naturalWidth && (width * logo.naturalHeight) / logo.naturalWidth
  const margin = width / 8
  photo
    .getContext('2d')
    ?.drawImage(logo, photo.width - width - margin, photo.height - height - margin, width, height)
  PL.localPicturePath = photo.toDataURL('image/png')
  PL.openFacebookLink()
}
