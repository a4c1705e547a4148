import type { BarcodeDetector } from 'barcode-detector/ponyfill'

type Picture = HTMLVideoElement | HTMLImageElement

type Detector = Pick<BarcodeDetector, 'detect'>

let detector: Promise<Detector> | undefined

/** The text of a QR or bar code in a picture; nothing when there is none. */
export async function readCode(picture: Picture): Promise<string | undefined> {
  detector ??= findDetector()
  detector.catch(() => (detector = undefined))
  const codes = await (await detector).detect(picture)
  return codes.find(({ rawValue }) => rawValue)?.rawValue
}

/** The browser's own detector, or one that we bring along where it has none or lacks the phone's part for it. */
async function findDetector(): Promise<Detector> {
  const { BarcodeDetector: own } = globalThis as { BarcodeDetector?: typeof BarcodeDetector }
  if ((await own?.getSupportedFormats())?.includes('qr_code')) return new own!()
  // It reads QR codes only, but also before Chrome 97 and iOS 16, where the servers' policy keeps WebAssembly out.
  if (!runsWebAssembly()) return new (await import('qr/decode.js')).BarcodeDetector()
  const [brought, { default: engine }] = await Promise.all([
    import('barcode-detector/ponyfill'),
    import('zxing-wasm/reader/zxing_reader.wasm?url'),
  ])
  brought.prepareZXingModule({ overrides: { locateFile: () => engine } })
  return new brought.BarcodeDetector()
}

function runsWebAssembly() {
  try {
    return Boolean(new WebAssembly.Module(Uint8Array.of(0, 97, 115, 109, 1, 0, 0, 0)))
  } catch {
    return false
  }
}
