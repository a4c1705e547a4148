import type { BarcodeDetector } from 'barcode-detector/ponyfill'

type Picture = HTMLVideoElement | HTMLImageElement

let detector: Promise<BarcodeDetector> | undefined

/** The text of a QR or bar code in a picture; nothing when there is none. */
export async function readCode(picture: Picture): Promise<string | undefined> {
  detector ??= findDetector()
  detector.catch(() => (detector = undefined))
  const codes = await (await detector).detect(picture)
  return codes.find(({ rawValue }) => rawValue)?.rawValue
}

/** The browser's own detector, or one that we bring along where it has none or lacks the phone's part for it. */
async function findDetector(): Promise<BarcodeDetector> {
  const { BarcodeDetector: own } = globalThis as { BarcodeDetector?: typeof BarcodeDetector }
  if ((await own?.getSupportedFormats())?.includes('qr_code')) return new own!()
  const [brought, { default: engine }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ])
  brought.prepareZXingModule({ overrides: { locateFile: () => engine } })
  return new brought.BarcodeDetector()
}
