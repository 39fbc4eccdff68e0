import { Capacitor } from '@capacitor/core'
import { beep } from './beep'
import { untilClosed } from './closing'
import { checkPhone } from './hand-over'
import { words } from './words'

export const scanner = {
  /** Scans a QR or PDF417 code and beeps; returns `undefined` if people cancel. */
  async scan(prompt: string): Promise<string | undefined> {
    const code = await read(prompt)
    if (code) beep()
    return code
  },
}

async function read(prompt: string): Promise<string | undefined> {
  if (!checkPhone()) return
  const {
    CapacitorBarcodeScanner,
    CapacitorBarcodeScannerTypeHint: Kind,
    CapacitorBarcodeScannerScanOrientation: Orientation,
  } = await import('@capacitor/barcode-scanner')
  const options = {
    scanInstructions: prompt,
    // Keeps Android's scanner upright.
    ...(Capacitor.getPlatform() === 'android' && { scanOrientation: Orientation.PORTRAIT }),
    cancelButtonAccessibilityLabel: words.cancel(),
  }
  const look = (hint: typeof Kind.ALL | typeof Kind.QR_CODE) =>
    CapacitorBarcodeScanner.scanBarcode({ ...options, hint }).catch(() => undefined)
  const code = await look(Kind.ALL)
  if (!code || code.format === Kind.QR_CODE || code.format === Kind.PDF_417) return code?.ScanResult
  // The first scan found a bar code, such as a bib's beside the QR code. This one looks for QR codes only.
  await untilClosed()
  return (await look(Kind.QR_CODE))?.ScanResult
}
