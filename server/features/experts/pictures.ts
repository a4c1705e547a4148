import { dish, sign, thing, tile, type Pictures } from '../../pictures/drawings'

const theme = '#12a48a'

export const pictures: Pictures = {
  // What can be done with a post: not done yet, and done
  'icon/dianzanqian.png': sign('thumbs-up'),
  'icon/dianzanhou.png': sign('thumbs-up', theme),
  'icon/pinglunqian.png': sign('message-circle-more'),
  'icon/pinglunhou.png': sign('message-circle-more', theme),
  'icon/fasong.png': sign('send', theme),

  // Users without a head picture of their own
  'denglu.png': dish('farmer', 'teal'),

  // The neighbours of the demo farmer
  'li-xiulan.png': dish('woman-farmer-light', 'orange'),
  'zhang-dayong.png': dish('man-farmer-medium', 'blue'),
  'zhao-yumei.png': dish('woman-light', 'violet'),
  'sun-laogen.png': dish('old-man-light', 'green'),

  // The experts
  'zhou-mingyuan.png': dish('man-scientist-light', 'teal'),
  'wu-qiuxia.png': dish('woman-scientist-light', 'orange'),
  'zheng-qiming.png': dish('man-white-hair-light', 'green'),
  'tian-huimin.png': dish('woman-teacher-light', 'red'),
  'lyu-changqing.png': dish('man-mechanic-light', 'violet'),
  'ding-guohua.png': dish('man-teacher-light', 'orange'),
  'he-yulan.png': dish('woman-light', 'red'),
  'qin-lifeng.png': dish('man-health-worker-light', 'blue'),
  'fan-xiaomei.png': dish('woman-health-worker-light', 'violet'),
  'gao-zhenguo.png': dish('man-beard-light', 'orange'),
  'shi-wentao.png': dish('man-technologist-light', 'blue'),
  'meng-qinglan.png': dish('old-woman-light', 'green'),

  // Their fields, in the order of their numbers
  'experts/1.png': dish('red-apple', 'red'),
  'experts/2.png': dish('leafy-green', 'green'),
  'experts/3.png': dish('microscope', 'blue'),
  'experts/4.png': dish('test-tube', 'orange'),

  // The ways to neighbours and experts
  'static/icon/agricultural-min.png': tile('wheat', 'green', 48),
  'static/icon/Experts_communication-min.png': tile('messages-square', 'teal', 48),
  'img/headImg1.jpg': dish('farmer', 'teal'),

  // The hall of the experts
  'questions/quanweizhuanjia.png': thing('man-scientist-light'),
  'questions/ruzhuzhuanjia.png': tile('user-round-check', 'teal', 48),
  'questions/zaixianwenda.png': tile('messages-square', 'orange', 48),
}
