import { Capacitor } from '@capacitor/core'
import { beep } from './beep'
import { checkPhone } from './hand-over'
import { words } from './words'

export const scanner = {
  /** Reads a QR or PDF417 code with the camera, and beeps; nothing when the participant gives up. */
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
    hint: Kind.ALL,
    scanInstructions: prompt,
    ...(Capacitor.getPlatform() === 'android' && { scanOrientation: Orientation.PORTRAIT }),
    cancelButtonAccessibilityLabel: words.cancel(),
  }
  // It looks for one kind or for all: whatever else it finds, such as a bib's bar code, is passed over.
  while (true) {
    const code = await CapacitorBarcodeScanner.scanBarcode(options).catch(() => undefined)
    if (!code?.ScanResult) return
    if (code.format === Kind.QR_CODE || code.format === Kind.PDF_417) return code.ScanResult
  }
}
