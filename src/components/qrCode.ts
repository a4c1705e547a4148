import { toDataURL } from 'qrcode'

/** Six or eight hexadecimal digits after a "#". */
export interface QrColors {
  dark?: string
  light?: string
}

/** The address of a picture with the code, which can also be previewed, saved or shared. */
export const drawQrCode = (text: string, color: QrColors = {}) =>
  toDataURL(text, { width: 720, margin: 2, errorCorrectionLevel: 'Q', color })
