import { bareOperation, openOperation } from '@/shell/operation'

/** A disease of a crop's library. */
export interface KnownDisease {
  name: string
  /** Of its picture, on the knowledge picture host. */
  PhotoPath: string
  diseaseid: number | string
  symptom: string
  diseaserule: string
  farmemethod: string
  Remark: string
}

export const loadDiseaseLibrary = openOperation<{ name: string }, KnownDisease[]>({
  server: 'app',
  path: '/service/api',
  key: 6010805,
})

export interface Recognition {
  /** What the photo may show, as "早疫病:92.5#灰霉病:3.1#"; `healthy` stands in a disease's place, or `uploadFailed` alone. */
  msg?: string
  /** The address of the copy that the server keeps. */
  qiniu_url?: string
}

export const uploadFailed = '上传失败'

/** Where no spots are to be seen, this comes first. No disease has the name. */
export const healthy = '健康'

/** The crop's code says which diseases the photo is compared with. The body may be empty. */
export const recognizeCropDisease = bareOperation<{ code: string; photo: File }, Recognition | ''>({
  server: 'recognition',
  path: '/up_photo/:code',
  method: 'POST',
  untimed: true,
  changes: 'upload',
})
