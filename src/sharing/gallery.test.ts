import { expect, test } from 'vitest'
import { open, signedIn, textIn } from '../../tests/open'
import { appCfg } from '../core/config'
import { find } from '../core/drawing'
import { PL } from '../core/pl'
import { loadViewGalleryPageData } from './gallery'

test.each(['juicer', 'tintup', 'taggbox'])(
  'the gallery of %s has no access to the session, and is gone without its setting',
  async (type) => {
    await open('my-account')
    signedIn()
    appCfg.media = { all: { [`${type}_script`]: 'https://wall.example/embed.js' } }
    PL.socialGalleryType = type
    PL.socialGalleryDataId = 'a"><script>alert(1)</script>'
    PL.socialGalleryHashtag = '<b>#walk'
    await open('view-gallery')

    expect(textIn('#mobile_view_gallery_sub_title')).toContain('hashtag <b>#walk and post')
    const frame = find<HTMLIFrameElement>('#mobile_view_gallery_main_section iframe')
    expect(frame?.contentDocument).toBeNull()
    const wall = new DOMParser().parseFromString(frame?.srcdoc ?? '', 'text/html')
    expect([...wall.scripts].map(({ src }) => src)).toEqual(['https://wall.example/embed.js'])

    PL.socialGalleryType = undefined
    loadViewGalleryPageData()
    expect(find('#mobile_view_gallery_main_section')?.childElementCount).toBe(0)
  },
)
