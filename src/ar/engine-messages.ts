import { displayMsg } from '../core/dialogs/dialogs'
import { tellPlatform } from '../core/server/request'
import { text } from '../core/texts/text'
import { album } from '../device/album'
import { arEngine } from '../device/ar-engine'

/** Handles the AR engine's messages: "screenshot", or "scan_<signed in>_<object>_<file>" for a scanned object. */
export function uMessageReceivedFromUnity(message: string): void {
  if (message === 'screenshot') saveScreenshot()
  else if (message.startsWith('scan_')) {
    const [, loggedIn, scannedObject = '', matchedFilename = ''] = message.split('_')
    sendSuccessfulScan({ scannedObject, matchedFilename, loggedIn })
  }
}

async function saveScreenshot(): Promise<void> {
  const picture = await arEngine.captureScreen()
  // The title is a blank, because an empty one would become "Notice".
  if (picture && (await album.save(`data:image/jpeg;base64,${picture}`))) {
    displayMsg(text('mobile_ar_screenshot_saved'), '\u00a0', text('ok_text'))
  }
}

/** A recognised object. `loggedIn` is a text if it comes from the AR engine. */
type Scan = { scannedObject: string; matchedFilename: string; loggedIn: string | boolean }

/** Tells the platform that the camera has recognised an object. */
export function sendSuccessfulScan({ scannedObject, matchedFilename, loggedIn }: Scan): void {
  tellPlatform('postARSuccess', { scannedObject, loggedIn, matchedFilename })
}
