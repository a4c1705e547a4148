import { phoneServer } from '@/runtime/phone/operations'
import type { ServerName } from './operation'

/** Where the servers stand. One server of ours plays them all, so these are paths on the app's own origin. */
export const $serverUrl = '/jilan/a/common'
export const $wlwServerUrl = '/jilan-boot/a/common'
export const $fieldServerUrl = `${$wlwServerUrl}/field/api`

export const bases: Record<ServerName, string> = {
  app: $serverUrl,
  iot: $wlwServerUrl,
  field: $fieldServerUrl,
  mall: '/mall',
  recognition: '/recognition',
  registry: '/registry',
  weather: '/weather',
  address: '/address',
  speech: '/speech',
  registration: '/registration',
  geocoder: '/geocoder',
  fertigation: '/fertigation',
  phone: phoneServer,
}

/** The app's fixed pictures, and the head images and logos that users uploaded. */
export const $imgAddress = '/app'
export const $imgServer = `${$imgAddress}/upload`
/** The cloud picture store, and its styles for a full picture and for a thumbnail. */
export const $QiNiuimgServer = '/cloud/'
export const $QiNiuimgServerGeSi = '-wdxq'
export const $QiNiuimgServerSuoLueTu = '-wdxqsmall'
export const $productImgAddress = '/catalogue/api/'
export const $collection_img = '/collection/'
export const $answer_photo_img = '/answers/'

/** Shared links are opened on other phones, so they carry the whole address at which everybody reaches the app. */
export const $h5_address = `${process.env.PUBLIC_ADDRESS || globalThis.location?.origin || ''}/h5/`

/** Where people without the app get it. */
export const $downloadPage = $h5_address

export const $app_version = '100'
export const $app_version_name = '1.0.0'

/** Who makes the app, as its about page says. */
export const $company = '稷岚'

/** Whom a buyer reaches from the device shop; '' where it takes no calls. */
export const $shopPhone = process.env.SHOP_PHONE ?? ''
