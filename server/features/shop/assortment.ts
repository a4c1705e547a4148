/** What the demo shop sells: devices of every line, and what goes with them. */
export const goods = [
  {
    line: 0,
    name: '青瞭 太阳能识病摄像头 Q2',
    price: 1280,
    freight: 0,
    sold: 326,
    stock: 58,
    picture: '/shop/solar-camera.jpg',
    description: describe(
      ['立在地头，晴天充电，阴雨天可连续工作 7 天。每天定时给作物拍照，发现疑似病斑就提醒到手机。'],
      { 画面: '400 万像素，夜间可见 30 米', 供电: '30W 太阳能板，自带电池', 联网: '4G，送一年流量', 防护: 'IP66' },
    ),
  },
  {
    line: 0,
    name: '青瞭 大棚吊装摄像头 Q1',
    price: 699,
    freight: 0,
    sold: 541,
    stock: 120,
    picture: '/shop/dome-camera.jpg',
    description: describe(['吊在棚顶，一个镜头看全棚。镜头有防雾层，高湿环境也看得清。'], {
      画面: '300 万像素，可左右转动 355°',
      供电: '12V，随机附电源',
      联网: 'Wi-Fi 或 4G',
    }),
  },
  {
    line: 1,
    name: '青庐 一体化大棚控制器 G9',
    price: 2680,
    freight: 0,
    sold: 213,
    stock: 35,
    picture: '/shop/controller.jpg',
    description: describe(['一台设备管好一个棚：浇水、卷帘和三路通风口都能在手机上开关，也能按温度和湿度自动动作。'], {
      控制: '9 路继电器',
      测量: '空气温湿度、土壤温湿度、光照、二氧化碳',
      供电: '220V',
      安装: '2 小时，可预约上门',
    }),
  },
  {
    line: 1,
    name: '青庐 温湿光三合一传感器 S3',
    price: 268,
    freight: 12,
    sold: 874,
    stock: 260,
    picture: '/shop/climate-sensor.jpg',
    description: describe(['给大棚多加一个测点。百叶罩挡住直晒和滴水，读数更接近作物感受到的温度。'], {
      温度: '-40 至 80 ℃，误差 0.3 ℃',
      湿度: '0 至 100%，误差 3%',
      接线: '插到 G9 控制器即可',
    }),
  },
  {
    line: 3,
    name: '青畴 田间气象站 W7',
    price: 3980,
    freight: 0,
    sold: 97,
    stock: 16,
    picture: '/shop/weather-station.jpg',
    description: describe(['测的是自家地里的天气，不是县城的。降温、大风和强降雨前提醒到手机，打药、采收心里有数。'], {
      测量: '温度、湿度、风速、风向、雨量、气压',
      供电: '太阳能',
      联网: '4G，送一年流量',
      支架: '2 米，含地钉',
    }),
  },
  {
    line: 3,
    name: '青畴 土壤墒情仪 T3',
    price: 560,
    freight: 12,
    sold: 402,
    stock: 88,
    picture: '/shop/soil-probe.jpg',
    description: describe(['插进地里就能用，三根探针分别测三个深度的水分，该不该浇水一看便知。'], {
      深度: '10、20、40 厘米',
      电池: '可用 2 年',
      联网: '搭配 W7 气象站，或单独插卡',
    }),
  },
  {
    line: 4,
    name: '太阳能供电套装 60W',
    price: 460,
    freight: 30,
    sold: 158,
    stock: 41,
    picture: '/shop/solar-power.jpg',
    description: describe(['地头没电也能装设备。太阳能板、电池和线缆齐全，适合摄像头和传感器。'], {
      太阳能板: '60W',
      电池: '12V 30Ah',
      输出: '12V，最多接 3 台设备',
    }),
  },
  {
    line: 4,
    name: '设备流量卡（一年）',
    price: 96,
    freight: 0,
    sold: 1320,
    stock: 999,
    picture: '/shop/sim-card.jpg',
    description: describe(['青瞭、青庐、青畴的 4G 设备通用，到期前会提醒续费。'], {
      流量: '每月 10GB',
      有效期: '激活后 12 个月',
    }),
  },
]

/** Services that make more of a device. */
export const packages = [
  {
    line: 0,
    name: '病害识别包年',
    summary: '每天巡查作物，发现疑似病害马上提醒',
    price: 298,
    icon: '/shop/disease-watch.png',
    picture: '/shop/disease-watch-large.jpg',
    description: describe(['摄像头每天早、中、晚三次给作物拍照比对，发现疑似病斑后推送照片和病害名称。'], {
      适用: '一台青瞭摄像头',
      作物: '番茄、黄瓜、草莓、葡萄等 30 种',
    }),
  },
  {
    line: 0,
    name: '30 天云录像',
    summary: '录像保存 30 天，手机随时回看',
    price: 120,
    icon: '/shop/cloud-video.png',
    picture: '/shop/cloud-video-large.jpg',
    description: describe(['设备丢了、坏了，录像还在。有人进地时的片段会单独标出。'], {
      适用: '一台青瞭摄像头',
      时长: '一年',
    }),
  },
  {
    line: 1,
    name: '大棚环境托管',
    summary: '农艺师按作物和天气调好自动规则',
    price: 680,
    icon: '/shop/climate-care.png',
    picture: '/shop/climate-care-large.jpg',
    description: describe(['农艺师根据作物、长势和天气预报设置浇水、卷帘和通风的规则，每周看一次读数并调整。'], {
      适用: '一个装有青庐控制器的大棚',
      时长: '一季',
    }),
  },
  {
    line: 3,
    name: '霜冻大风预警',
    summary: '提前 24 小时电话和短信提醒',
    price: 168,
    icon: '/shop/frost-warning.png',
    picture: '/shop/frost-warning-large.jpg',
    description: describe(['结合自家气象站的读数和预报，霜冻、大风、冰雹来之前打电话叫醒您。'], {
      适用: '一台青畴气象站',
      时长: '一年',
    }),
  },
]

/** Some paragraphs, and below them what can be said in a few words each. */
function describe(paragraphs: string[], facts: Record<string, string>): string {
  // Object.entries keeps the facts in the order they are written above, so the Q2's table runs
  // from 画面 down to 防护; only keys that look like whole numbers would move to the front. Name and
  // fact go into the HTML as they stand, so a literal less-than sign or ampersand in them has to
  // be written as an entity. This has to stay a function declaration: `goods` and `packages` call
  // it further up while the module loads, when a const arrow function would not be initialised
  // yet.
  const rows = Object.entries(facts).map(([name, fact]) => `<tr><td><b>${name}</b></td><td>${fact}</td></tr>`)
  // Both lists are joined with an empty string, because an array put straight into a template
  // comes out with commas between its parts. For the data card this gives one paragraph, then a
  // table of two rows: 流量 with 每月 10GB, and 有效期 with 激活后 12 个月. Without paragraphs the result
  // starts at the table; without facts an empty table is left. The finished string is what the
  // description column stores and the handlers send as `details`, so a change of layout here
  // reaches only rows that are filled afterwards.
  return `${paragraphs.map((text) => `<p>${text}</p>`).join('')}<table>${rows.join('')}</table>`
}
