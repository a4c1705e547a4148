/*
 * Maps the image paths of the login pages to drawings built from signs, banners and a logo.
 */
import { sign, thing, type Pictures } from '../../pictures/drawings'
import { banner } from '../../pictures/landscapes'
import { logo } from '../../pictures/logo'

/**
 * The space before .png in the last key belongs to the path; without it the key is another one.
 */
export const pictures: Pictures = {
  'logo/logo2.png': logo,
  'login/banner.png': banner('teal', 'tractor', 'sheaf-of-rice'),
  'login/Mobile.png': sign('smartphone'),
  'login/password.png': sign('lock-keyhole'),
  'login/Verification.png': sign('shield-check'),
  'login/company.png': sign('building'),
  'login/tuijian.png': sign('ticket'),

  // The device front's choice of sign-in
  'image/image_Farmers_banner.png': banner('blue', 'tractor', 'sheaf-of-rice'),
  'image/image_Farmers .png': thing('farmer'),
}
