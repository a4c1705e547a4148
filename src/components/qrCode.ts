import { arrived } from '@/runtime/phone/failure'

/** Six or eight hexadecimal digits after a "#". */
export interface QrColors {
  dark?: string
  light?: string
}

/** The address of a picture with the code, which can also be previewed, saved or shared. */
export async function drawQrCode(text: string, color: QrColors = {}): Promise<string> {
  const { toDataURL } = await arrived(import('qrcode'))
  return toDataURL(text, { width: 720, margin: 2, errorCorrectionLevel: 'Q', color })
}
