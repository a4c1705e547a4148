import { openOverlay } from '../feedback/overlay'

/** Reads a QR or bar code with the camera or from a picture; '' when the user closes the scanner. */
export const scanCode = async (): Promise<string> => (await openOverlay(() => import('./ScannerView.vue'), {})) ?? ''
