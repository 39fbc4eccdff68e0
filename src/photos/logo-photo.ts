import { appCfg } from '../core/config'
import { whilePeriod } from '../core/period'
import { PL } from '../core/pl'
import { getPicture, loadImage, type PictureSource } from './picture'

/**
 * Puts the edition's logo into the corner of a photo, and asks what to post on Facebook. Only scripts in an
 * app's `custom` folder lead here. Odd, but kept: the post goes out without the photo, because Facebook only takes
 * text and a link.
 */
export async function sharePhotoWithLogo(source: PictureSource): Promise<void> {
  const photo = await whilePeriod(getPicture(source))
  // A logo that doesn't load is left out.
  const logo = photo && (await whilePeriod(loadImage(appCfg.logo).catch(() => new Image())))
  if (!logo) return
  const width = photo.width / 5
  const height = logo.naturalWidth && (width * logo.naturalHeight) / logo.naturalWidth
  const margin = width / 8
  photo
    .getContext('2d')
    ?.drawImage(logo, photo.width - width - margin, photo.height - height - margin, width, height)
  // If people close the dialog that opens now, their next post on LinkedIn gets the photo.
  PL.localPicturePath = photo.toDataURL('image/png')
  PL.openFacebookLink()
}
