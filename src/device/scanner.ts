import { Capacitor } from '@capacitor/core'
import { words } from './words'

export const scanner = {
  /** Reads a QR or PDF417 code with the camera; nothing when the participant gives up. */
  async scan(prompt: string): Promise<string | undefined> {
    if (!Capacitor.isNativePlatform()) return (await import('./browser-side')).scanCode(prompt)
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint: Kind } = await import(
      '@capacitor/barcode-scanner'
    )
    const options = {
      hint: Kind.ALL,
      scanInstructions: prompt,
      cancelButtonAccessibilityLabel: words.cancel(),
    }
    // It looks for one kind or for all: whatever else it finds, such as a bib's bar code, is passed over.
    while (true) {
      const code = await CapacitorBarcodeScanner.scanBarcode(options).catch(() => undefined)
      if (!code?.ScanResult) return
      if (code.format === Kind.QR_CODE || code.format === Kind.PDF_417) return code.ScanResult
    }
  },
}
