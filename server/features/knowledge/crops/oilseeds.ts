/*
 * Holds what is known of two oil crops, 油菜籽 and 向日葵, as plain data. Both have diseases, pests,
 * varieties and cases, and 油菜籽 has a deficiency too. When ailments.ts flattens such lists, a
 * crop's diseases come first, then pests, deficiencies and cases, whatever the order of the keys
 * here; only the order within a list counts. Entries are told apart by their fields: a keyword
 * marks a case, plans mark a deficiency, and the others are read as having a brief and medicines.
 * Giving a disease a field named plans would thus drop its medicines.
 */
import type { Documents } from '../records'

/**
 * The same trouble of 油菜籽 stands here twice, as the deficiency 缺硼（花而不实） and as the case 花而不实, so
 * their advice on boron must agree. The shared name ties them: a search for 花而不实 on this crop also
 * looks for 缺硼. The spray of 0.2% at 50公斤 per 亩 takes 0.1公斤 of 硼砂 (50 × 0.002), far less than the
 * 0.5～1公斤 worked into the soil. Dosages carry their own units because these differ: 克/亩 for
 * sprays, but grams per 100公斤 of seed for the dressing against 霜霉病 of 向日葵.
 */
export const oilseeds = {
  油菜籽: {
    diseases: [
      {
        name: '菌核病',
        brief: '茎秆灰白，内有黑粒',
        etiology: '核盘菌，真菌',
        symptom:
          '花瓣落在叶上先引起湿烂，再传到茎，茎上出现浅褐到灰白色长斑，病健分界清楚，皮层一撕就破，里面有鼠粪状黑菌核，病株早枯。',
        cause: '盛花期多雨、18～24℃、氮肥多、田间郁闭时流行，连作地重。',
        control: '与禾本科轮作；清沟排水，摘除老黄叶；主茎开花株率九成时第一次用药，隔7天再喷。',
        medicines: {
          '50%啶酰菌胺水分散粒剂': '30～50克/亩，喷雾，安全间隔期14天',
          '50%腐霉利可湿性粉剂': '30～60克/亩，喷雾，安全间隔期25天',
        },
        looks: { on: 'shoot', shape: 'streak', size: 54, count: 4, colour: 'cream', edge: 'tan', mould: 'white' },
      },
      {
        name: '霜霉病',
        brief: '黄色角斑，花轴肿弯',
        etiology: '寄生霜霉，卵菌',
        symptom: '叶面有多角形黄斑，叶背长白霜；花轴发病后肿大弯曲成“龙头拐”，花瓣变绿，不结荚。',
        cause: '早春忽冷忽热、阴雨多时流行，早播、偏施氮肥的重。',
        control: '适期播种，控氮增钾；清沟排水，剪除“龙头”烧掉；返青后抽薹前用药。',
        medicines: { '80%代森锰锌可湿性粉剂': '150～200克/亩，喷雾，安全间隔期21天' },
        looks: { shape: 'angular', size: 16, count: 14, colour: 'yellow', mould: 'white' },
      },
    ],
    pests: [
      {
        name: '蚜虫',
        brief: '挤满花轴和嫩荚',
        etiology: '半翅目蚜科，以萝卜蚜、桃蚜、甘蓝蚜为主',
        symptom: '苗期聚在叶背使叶片卷缩，抽薹后挤满花轴和嫩荚，花干枯、荚不饱，还传播病毒病。',
        cause: '秋季苗期和春季花期，气温15～25℃、少雨时繁殖快。',
        control: '苗期清除杂草，遇旱浇水；保护瓢虫；有蚜株率一成时用药，花期选傍晚蜜蜂回巢后喷。',
        medicines: { '70%吡虫啉水分散粒剂': '2～3克/亩，喷雾，安全间隔期14天' },
        looks: { insect: 'aphid', curled: true, tissue: 'lightGreen' },
      },
    ],
    deficiencies: [
      {
        name: '缺硼（花而不实）',
        brief: '底施硼砂，抽薹期喷硼',
        symptom: '叶片暗紫、变厚变脆，花期拖得很长，不断开花却不结荚，或荚短籽少，根茎肿大龟裂。',
        cause: '甘蓝型油菜需硼多，沙土、石灰性土和干旱年份最易缺。',
        control: '每亩底施硼砂0.5～1公斤；增施有机肥；花期遇旱浇水。',
        plans: { 叶面喷施: ['0.2%硼砂溶液每亩50公斤，苗后期和抽薹期各喷一次'] },
        looks: { tissue: 'purple', curled: true },
      },
    ],
    varieties: [
      {
        name: '中双11号',
        habit: '半冬性甘蓝型，生育期约230天，9月下旬到10月上旬播种，茎秆硬，抗倒伏。',
        feeding: '每亩底施复合肥40公斤、硼砂1公斤，腊月追尿素8公斤。',
        features: '双低油菜，含油量接近49%，籽粒大，抗裂荚，适合机收。',
      },
    ],
    cases: [
      {
        name: '花而不实',
        keyword: '一直开花，不结角',
        description:
          '别的地角果都鼓了，这块还在开花，角又短又空。这是缺硼。措施：当年来不及全救，马上喷0.2%硼砂溶液，隔7天再喷一次；下一季每亩底施硼砂1公斤，苗期、现蕾各喷一次；多施有机肥，少让地干透。',
        looks: { tissue: 'purple', curled: true },
      },
    ],
  },

  向日葵: {
    diseases: [
      {
        name: '菌核病',
        brief: '花盘软腐，网状黑粒',
        etiology: '核盘菌，真菌',
        symptom:
          '盘腐最多见：花盘背面先有水浸状褐斑，扩大后整盘软烂，长白霉，里面结成网状黑色菌核，籽粒空瘪脱落；也会根腐、茎腐。',
        cause: '花期多雨、15～20℃、连作、低洼地最重，菌核在土里活多年。',
        control: '与禾本科轮作四年以上；适当晚播，让花期避开雨季；宽窄行通风；捡净病盘烧掉。',
        medicines: { '50%腐霉利可湿性粉剂': '60～80克/亩，始花期喷花盘正反两面，安全间隔期25天' },
        looks: { on: 'fruit', shape: 'blotch', size: 54, count: 2, colour: 'tan', mould: 'white', centre: 'black' },
      },
      {
        name: '霜霉病',
        brief: '植株矮缩，叶背白霉',
        etiology: '霍尔斯轴霜霉，卵菌',
        symptom: '苗矮、节间短，叶面沿叶脉褪绿成黄斑，叶背长厚厚一层白霉，花盘朝天不转，结空籽。',
        cause: '种子带菌，苗期低温多雨时重。',
        control: '不从病田留种；轮作三年；拔除矮黄病苗；播前拌种最有效。',
        medicines: { '35%甲霜灵种子处理干粉剂': '200～300克/100公斤种子，拌种' },
        looks: {
          mottle: 'paleYellow',
          shape: 'blotch',
          size: 16,
          count: 9,
          colour: 'paleYellow',
          mould: 'white',
          place: 'veins',
        },
      },
    ],
    pests: [
      {
        name: '向日葵螟',
        brief: '蛀食花盘籽粒',
        etiology: '鳞翅目螟蛾科',
        symptom: '幼虫在花盘里拉丝、吃花和籽仁，籽粒蛀成空壳，盘面有丝和虫粪，遇雨腐烂。',
        cause: '一年一两代，花期碰上成虫高峰、早播的田重。',
        control: '调整播期，使花期错开7月下旬；秋翻冬灌灭虫茧；花期放赤眼蜂，每亩挂性诱捕器两个。',
        medicines: { '32000IU/毫克苏云金杆菌可湿性粉剂': '50～75克/亩，盛花后傍晚喷花盘，安全间隔期3天' },
        looks: { on: 'fruit', insect: 'caterpillar', shape: 'holes', size: 9, count: 14, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: 'SH363',
        habit: '食葵杂交种，生育期约105天，株高2米左右，喜光耐旱，地温10℃以上播种。',
        feeding: '每亩底施复合肥30公斤，现蕾前追尿素10公斤、硫酸钾5公斤，注意补硼。',
        features: '花盘平，籽粒长2.2厘米左右，黑底白边，仁饱满，商品性好。',
      },
    ],
    cases: [
      {
        name: '空壳多',
        keyword: '花盘中间的籽是瘪的',
        description:
          '花盘看着大，中间一圈都是空壳。多因开花时下雨、蜂少，没授上粉；后期旱、缺硼也会空。措施：花盘开七成时，用软布拍子在两个花盘上轻轻对拍，隔两三天一次，共两三次；地边放蜂，开花时不打药；开花到灌浆不缺水。',
        looks: { tissue: 'paleYellow' },
      },
    ],
  },
} satisfies Documents
