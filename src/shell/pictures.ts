import { $productImgAddress, $QiNiuimgServer, $QiNiuimgServerGeSi, $QiNiuimgServerSuoLueTu } from './settings'

/** One stored picture name, or several joined with ",". */
export type PictureNameList = string

export const pictureNames = (list: PictureNameList | null | undefined) => (list ? list.split(',').filter(Boolean) : [])

/** A picture of the cloud picture store as it was stored. */
export const cloudPicture = (name: string) => $QiNiuimgServer + name
export const fullPicture = (name: string) => $QiNiuimgServer + name + $QiNiuimgServerGeSi
export const thumbnail = (name: string) => $QiNiuimgServer + name + $QiNiuimgServerSuoLueTu

/** "/", 32 hexadecimal digits and an extension like ".png"; the catalogue's own names are longer. */
export const isUpload = (name: string) => name.length === 37

/** The picture of a crop: one of the catalogue's, what its grower uploaded, or a whole address already. */
export function cropPicture(name: string): string {
  if (name.startsWith('http')) return name
  return isUpload(name) ? thumbnail(name) : $productImgAddress + name
}
