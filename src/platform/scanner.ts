import { Capacitor } from '@capacitor/core'

export const scanner = {
  /** Reads a barcode or QR code with the camera; nothing when the participant gives up. */
  async scan(): Promise<string | undefined> {
    if (!Capacitor.isNativePlatform()) return (await import('./browser-side')).scanCode()
    const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint } = await import(
      '@capacitor/barcode-scanner'
    )
    const hint = CapacitorBarcodeScannerTypeHint.ALL
    const answer = await CapacitorBarcodeScanner.scanBarcode({ hint }).catch(() => undefined)
    return answer?.ScanResult || undefined
  },
}
