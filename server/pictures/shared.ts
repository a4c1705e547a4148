import { nothingHere, panel, sign, thing, thingTile, tile, type Pictures } from './drawings'
import { work } from './landscapes'
import { logo } from './logo'

const theme = '#20d3b3'

/** What the app's shell and the components that several features place show. */
export const sharedPictures: Pictures = {
  'logo/jilan-cloud-logo.png': logo,

  // The tab bar, and the bar at the bottom of the services front: as it is, and marked
  'static/icon/device.png': sign('greenhouse'),
  'static/icon/device_selected.png': sign('greenhouse', theme),
  'static/icon/me.png': sign('circle-user-round'),
  'static/icon/me_selected.png': sign('circle-user-round', theme),
  'static/icon/icon_sy6.png': sign('house'),
  'static/icon/icon_sy5.png': sign('house', theme),
  'static/icon/icon_sc3.png': sign('compass'),
  'static/icon/icon_sy4.png': sign('compass', theme),
  'static/icon/icon_yy.png': tile('mic', 'teal', 48),
  'static/icon/icon_fx3.png': sign('messages-square'),
  'static/icon/icon_fx4.png': sign('messages-square', theme),
  'static/icon/icon_wd3.png': sign('circle-user-round'),
  'static/icon/icon_wd4.png': sign('circle-user-round', theme),
  'static/icon/icon_add.png': tile('plus', 'teal'),

  // Where to share
  'static/icon/weixin-min.png': tile('message-circle-more', 'green'),
  'static/icon/pengyouquan-min.png': tile('aperture', 'teal'),
  'static/icon/qq-min.png': thingTile('penguin', 'blue'),

  // Lists without an entry
  'nodataImg/Nodata-min.png': nothingHere('seedling'),
  'nodataImg/Norecord-min.png': nothingHere('clipboard'),
  'nodataImg/Nopictures-min.png': nothingHere('framed-picture'),

  // Dialogs
  'nodataImg/popup_box.png': panel(520, 720, 'teal', 'coin', 'beans'),
  'nodataImg/popup_horn.png': thing('loudspeaker'),
  'img/zzlt.png': nothingHere('studio-microphone'),

  // Passing by above a farm task
  'img/index/shaitaiyang.jpg': work('sun', 'tomato'),
  'img/index/jianzhi.jpg': work('scissors', 'red-apple'),
  'img/index/jiaoshui.jpg': work('droplet', 'leafy-green'),
  'img/index/shifei.jpg': work('bucket', 'hot-pepper', 'flower'),
}
