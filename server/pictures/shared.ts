import { sign, tile, type Pictures } from './drawings'
import { logo } from './logo'

const theme = '#20d3b3'

/** What the app's shell and the components that several features place show. */
export const sharedPictures: Pictures = {
  'static/icon/device.png': sign('greenhouse'),
  'static/icon/device_selected.png': sign('greenhouse', theme),
  'static/icon/me.png': sign('circle-user-round'),
  'static/icon/me_selected.png': sign('circle-user-round', theme),

  'static/icon/weixin-min.png': tile('message-circle-more', 'green'),
  'static/icon/pengyouquan-min.png': tile('aperture', 'teal'),
  'static/icon/qq-min.png': tile('bell', 'blue'),
  'static/icon/weibo-min.png': tile('rss', 'red'),

  'logo/jilan-cloud-logo.png': logo,
}
