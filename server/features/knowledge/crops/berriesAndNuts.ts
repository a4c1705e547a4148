/*
 * Holds what is known of four crops, 蓝莓, 猕猴桃, 柿子 and 板栗, as plain data without logic. Each has
 * diseases, pests and varieties, and 蓝莓 and 板栗 also have deficiencies. The code in ailments.ts
 * reads lists of this shape through the library and flattens them into one list of ailments; a
 * list that a crop lacks counts as empty there. It takes the name, signs, control and medicines
 * from an entry, but not its etiology, cause or looks, and it passes over varieties. The position
 * of an entry becomes its place, counted from 0, so moving entries changes places.
 */
import type { Documents } from '../records'

/**
 * Names are matched by their parts, so word them with care. 缺铁（黄叶病） splits at the brackets and is
 * found as 缺铁, 黄叶病 and 黄叶; 柿蒂虫 holds 蒂虫 and so is also found as 蛀果虫 and 食心虫. Each medicine's key
 * is its full label, from which the active ingredient is read, and label and dosage are joined
 * into one text, so the dosage must make sense after the label. Plans become lines after control:
 * the two of 缺铁 make three lines in all. An entry with plans gives no medicines, and its brief is
 * left out of the signs.
 */
export const berriesAndNuts = {
  蓝莓: {
    diseases: [
      {
        name: '灰霉病',
        brief: '花果枯腐，长灰霉',
        etiology: '灰葡萄孢，真菌',
        symptom: '花瓣先变褐长灰霉，花序枯死；果实成熟期软腐，表面一层灰色霉，落在叶上引起褐色大斑。',
        cause: '花期15～20℃、湿度85%以上、连阴天时重，大棚比露地重。',
        control: '花期加强放风，吹落残花；剪除病花序，及时采收；花前用药，花期不喷，保护蜜蜂。',
        medicines: { '50%啶酰菌胺水分散粒剂': '1000～1500倍液，花前喷雾，安全间隔期14天' },
        looks: { shape: 'blotch', size: 32, count: 4, colour: 'brown', mould: 'grey', place: 'tip' },
      },
      {
        name: '枝枯病',
        brief: '枝条从顶往下枯死',
        etiology: '葡萄座腔菌、拟茎点霉等，真菌',
        symptom: '新梢从顶端或剪口开始变褐，叶片萎蔫不落，沿枝条往下枯死，剖开木质部有褐色条纹，皮上有小黑点。',
        cause: '从剪口、冻伤侵入，夏季高温积水、树势弱时重。',
        control: '晴天修剪，剪到枯死部位以下15厘米，工具消毒；起垄防涝，冬季防冻；剪口涂药。',
        medicines: { '70%甲基硫菌灵可湿性粉剂': '600～800倍液，修剪后喷枝干，安全间隔期21天' },
        looks: { on: 'branch', shape: 'streak', size: 60, count: 4, colour: 'darkBrown', edge: 'rust' },
      },
    ],
    pests: [
      {
        name: '斑翅果蝇',
        brief: '果软流汁，内有小蛆',
        etiology: '双翅目果蝇科',
        symptom: '成虫把卵产进快熟的果里，果面有小针孔，果肉被白色小蛆吃空，变软凹陷，流汁落地。',
        cause: '果实转色后开始为害，20～25℃、湿度大、采收不及时的园最重。',
        control: '两三天采一次，捡净落果装袋暴晒；风口装40目网；挂糖醋液诱瓶，每亩10～15个。',
        medicines: { '60克/升乙基多杀菌素悬浮剂': '1500～2500倍液，转色期喷雾，安全间隔期3天' },
        looks: { insect: 'fly', on: 'fruit', shape: 'round', size: 8, count: 4, colour: 'black' },
      },
    ],
    deficiencies: [
      {
        name: '缺铁（黄叶病）',
        brief: '调酸土壤，补螯合铁',
        symptom: '新梢嫩叶先黄，叶脉仍绿，重时全叶黄白、边缘焦枯，停止生长。',
        cause: '蓝莓要在pH 4.5～5.5的酸性土里才能吸铁，pH超过5.5或用碱性水浇就会发黄。',
        control: '种前用硫磺粉调酸，掺草炭松针；浇水加酸调到pH 5左右；不施硝态氮和石灰。',
        plans: {
          土壤调酸: ['种前半年每亩撒硫磺粉60～100公斤，翻匀，按化验结果定量'],
          叶面喷施: ['0.1%螯合铁溶液，每隔7～10天一次，共3次'],
        },
        looks: { mottle: 'yellow' },
      },
    ],
    varieties: [
      {
        name: '公爵',
        habit: '北高丛早熟种，树势直立，需冷量约800小时，胶东露地6月中旬成熟，大棚4月上市。',
        feeding: '用硫酸铵和硫酸钾，不用氯化钾；花前、果实膨大期少量多次，每株一次不超过50克。',
        features: '果大，单果重2克左右，果粉厚，硬脆，酸甜有香味，耐贮运。',
      },
    ],
  },

  猕猴桃: {
    diseases: [
      {
        name: '溃疡病',
        brief: '枝干流白色红色脓液',
        etiology: '丁香假单胞菌猕猴桃致病变种，细菌',
        symptom:
          '早春枝干皮孔、剪口流出乳白黏液，后变铁锈红，皮层软腐，枝条枯死；叶上有多角形褐斑，外有黄圈。重时整园死树。',
        cause: '从冻伤、剪口侵入，2～4月、15～20℃、多雨时流行，冻害年份最重。',
        control: '不从病区引苗；冬前树干涂白包草防冻；晴天修剪，工具逐株消毒；病枝剪到健部，重病株挖除烧掉。',
        medicines: {
          '46%氢氧化铜水分散粒剂': '1500～2000倍液，落叶后和萌芽前喷枝干',
          '3%中生菌素可湿性粉剂': '600～800倍液，展叶后喷雾，安全间隔期14天',
        },
        looks: { on: 'branch', shape: 'blotch', size: 26, count: 5, colour: 'red', edge: 'rust', halo: 'cream' },
      },
      {
        name: '褐斑病',
        brief: '叶缘褐色大斑，早落叶',
        etiology: '小球壳菌等，真菌',
        symptom: '叶缘先有暗绿水浸斑，沿叶缘扩大成灰褐色大斑，四周深褐，后期有黑点，叶片卷曲破裂，8～9月大量落叶。',
        cause: '5～9月高温多雨、架面郁闭、结果过多时流行。',
        control: '夏剪通风，雨后排水；清除落叶；谢花后开始喷药，隔半月一次。',
        medicines: { '10%苯醚甲环唑水分散粒剂': '1500～2000倍液，喷雾，安全间隔期21天' },
        looks: { shape: 'blotch', size: 30, count: 6, colour: 'tan', edge: 'darkBrown', place: 'edge' },
      },
    ],
    pests: [
      {
        name: '桑白蚧',
        brief: '枝干布满白色介壳',
        etiology: '半翅目盾蚧科',
        symptom: '枝干上密布灰白圆形介壳，像撒了石灰，吸汁使枝条衰弱枯死，有时爬到果面，留下凹斑。',
        cause: '一年两三代，5月中旬和7月下旬若虫刚孵化时最容易杀死，密闭园重。',
        control: '冬季用硬刷刷掉虫体，剪除重虫枝；萌芽前喷石硫合剂；抓住若虫爬行期用药。',
        medicines: {
          '22.4%螺虫乙酯悬浮剂': '3000～4000倍液，喷枝干，安全间隔期21天',
          '45%石硫合剂结晶粉': '萌芽前20～30倍液，喷枝干',
        },
        looks: { insect: 'scale', on: 'branch', shape: 'round', size: 6, count: 40, colour: 'white' },
      },
    ],
    varieties: [
      {
        name: '徐香',
        habit: '绿肉中晚熟，10月上旬成熟，雌株，按8比1配雄株，怕涝怕冻，适合背风地。',
        feeding: '秋施有机肥每株30公斤，萌芽前、谢花后、果实膨大期各追一次肥。',
        features: '果圆柱形，单果重75～110克，肉绿多汁，酸甜适口，香味浓，常温放15天左右变软。',
      },
    ],
  },

  柿子: {
    diseases: [
      {
        name: '炭疽病',
        brief: '新梢黑斑，果面凹陷',
        etiology: '柿盘长孢等，真菌',
        symptom:
          '新梢上有黑色长圆斑，凹陷纵裂，木质腐朽易折；果面先有深褐小点，扩成凹陷黑斑，出现粉红黏液，提前变软脱落。',
        cause: '病菌在病梢上越冬，6月上旬开始侵染新梢，7～9月多雨时果上最重，偏施氮肥、徒长枝多的树重。',
        control: '剪除病梢、捡净病果；控制氮肥；萌芽前喷石硫合剂，6月上旬到7月中旬连喷两三次。',
        medicines: { '10%苯醚甲环唑水分散粒剂': '1500～2000倍液，喷雾，安全间隔期21天' },
        looks: { on: 'fruit', shape: 'round', size: 24, count: 4, colour: 'black', edge: 'darkBrown', centre: 'pink' },
      },
      {
        name: '圆斑病',
        brief: '叶面黑边圆斑，变红早落',
        etiology: '柿叶球腔菌，真菌',
        symptom: '叶上有许多圆形褐斑，边缘黑色，叶片变红，外围有黄绿圈，几天内落光，柿子随后变红发软、脱落，味淡。',
        cause: '一年只侵染一次：6～8月雨多就侵入，8月下旬后才发病，弱树重。',
        control: '秋末扫净落叶，是最有效的办法；增施有机肥；谢花后20～30天喷一两次药。',
        medicines: { '80%代森锰锌可湿性粉剂': '600～800倍液，6月上中旬喷雾，安全间隔期21天' },
        looks: {
          tissue: 'rust',
          shape: 'round',
          size: 8,
          count: 24,
          colour: 'brown',
          edge: 'black',
          halo: 'lightGreen',
        },
      },
    ],
    pests: [
      {
        name: '柿蒂虫',
        brief: '柿蒂下蛀果，早红脱落',
        etiology: '鳞翅目举肢蛾科',
        symptom: '幼虫从果梗和柿蒂处钻进果里，孔口有虫粪，柿子提前变黄变红、变软脱落，俗称“旦柿”。',
        cause: '一年两代，6月和8月为害，以老熟幼虫在粗皮缝里越冬。',
        control: '冬季刮老皮涂白；6月、8月连柿蒂一起摘除虫果；8月树干绑草把诱虫，冬天烧掉。',
        medicines: { '25克/升溴氰菊酯乳油': '2500～4000倍液，5月下旬和7月下旬喷果蒂，安全间隔期14天' },
        looks: { on: 'fruit', insect: 'caterpillar', shape: 'round', size: 10, count: 3, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: '磨盘柿',
        habit: '涩柿，树势强，10月中下旬成熟，单性结实，不用授粉，耐寒耐瘠。',
        feeding: '秋施有机肥每株50公斤，7月果实膨大期追复合肥1公斤。',
        features: '果扁圆，腰部一圈缢痕像磨盘，单果重230～300克，橙黄，脱涩后多汁味甜，无核。',
      },
    ],
  },

  板栗: {
    diseases: [
      {
        name: '栗疫病',
        brief: '枝干红褐肿裂，橙黄小点',
        etiology: '寄生隐丛赤壳，真菌，又叫胴枯病',
        symptom: '枝干上有红褐色水浸斑，稍肿，皮层烂后有酒糟味，干缩开裂，长出橙黄色小疣点，绕干一周树就死。',
        cause: '从冻伤、嫁接口、虫伤侵入，春季3～5月扩展最快，土薄干旱、管理粗放的园重。',
        control: '增强树势，树干涂白防冻；刮净病皮到健部，涂药保护；剪除病枝烧掉，嫁接口包严。',
        medicines: { '20%丁香菌酯悬浮剂': '130～200倍液，刮皮后涂抹' },
        looks: {
          on: 'branch',
          shape: 'blotch',
          size: 38,
          count: 4,
          colour: 'rust',
          edge: 'darkBrown',
          centre: 'orange',
        },
      },
      {
        name: '白粉病',
        brief: '叶片白粉，嫩梢枯',
        etiology: '桤叉丝壳等，真菌',
        symptom: '嫩叶嫩梢上有白色粉层，叶片皱缩，秋后粉层里生黑色小粒，幼树和苗圃受害最重，早落叶。',
        cause: '4月下旬起发生，温暖干燥、氮肥多、苗木过密时重。',
        control: '清扫落叶；控制氮肥，疏苗通风；剪除病梢，初见白粉时喷药。',
        medicines: { '80%硫磺水分散粒剂': '500～800倍液，喷雾，安全间隔期7天' },
        looks: { shape: 'blotch', size: 24, count: 10, colour: 'white', mould: 'white' },
      },
    ],
    pests: [
      {
        name: '栗瘿蜂',
        brief: '芽上红色瘤子，不抽枝',
        etiology: '膜翅目瘿蜂科',
        symptom: '春天芽不抽枝，长成豌豆到枣大的红绿色瘤，叶片畸形，不开雌花，瘤干枯后挂在枝上，连年为害树势衰弱。',
        cause: '一年一代，幼虫在芽里越冬，6月成虫羽化产卵，郁闭园、弱枝多的树重。',
        control: '冬剪疏除细弱枝；4～5月摘掉新鲜瘤子；保留枯瘤堆在网里，让寄生蜂飞出来，能长期压住虫量。',
        medicines: {},
        looks: {
          tissue: 'paleYellow',
          shape: 'blotch',
          size: 26,
          count: 5,
          colour: 'red',
          edge: 'lightGreen',
          place: 'veins',
        },
      },
    ],
    deficiencies: [
      {
        name: '缺硼（空苞）',
        brief: '树盘施硼砂，花期喷硼',
        symptom: '栗苞长到核桃大就停了，不掉，里面只有空壳，有的树一半以上是空苞。',
        cause: '沙石山地、土壤有效硼低于每公斤0.5毫克时，胚珠发育不了。',
        control: '每隔三四年树盘施一次硼砂；增施有机肥；配授粉树。',
        plans: {
          土壤施肥: ['秋季或早春按树冠每平方米施硼砂10～20克，浅锄后浇水'],
          叶面喷施: ['0.2%～0.3%硼砂溶液，盛花期喷一次'],
        },
        looks: { tissue: 'paleYellow', curled: true },
      },
    ],
    varieties: [
      {
        name: '石丰',
        habit: '树体矮小紧凑，结果早，9月下旬成熟，耐旱耐瘠，适合鲁东和鲁中南山地。',
        feeding: '秋施有机肥每株30公斤，花前喷硼，7月底追复合肥1公斤。',
        features: '坚果红褐色，大小整齐，单粒重9克左右，肉细糯甜，适合炒食，耐贮藏。',
      },
    ],
  },
} satisfies Documents
