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
  /** What the photo may show, as "早疫病:62.5#灰霉病:13.1#", in percent of such photos; `uploadFailed` where it shows no such plant. */
  msg?: string
  /** The address of the copy that the server keeps. */
  qiniu_url?: string
}

export const uploadFailed = '上传失败'

/** What may stand in a disease's place. No disease has these names. */
export const healthy = '健康'
export const undernourished = '缺素'
/** Photos of this crop can't be told apart yet. It stands alone. */
export const notLearnt = '暂不支持'

/** The crop's code says which diseases the photo is compared with. The body may be empty. */
export const recognizeCropDisease = bareOperation<{ code: string; photo: File }, Recognition | ''>({
  server: 'recognition',
  path: '/up_photo/:code',
  method: 'POST',
  untimed: true,
  changes: 'upload',
})
