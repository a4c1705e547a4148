/*
 * Holds growing advice for seven crops, keyed by crop name, as plain data that is checked against
 * the shape of Documents. Each crop groups its entries into diseases, pests, varieties and cases,
 * and a few add stress or deficiencies. Diseases and pests carry medicines as a map from the full
 * label to one dosage text, while stress and deficiencies carry plans, which are lists of
 * measures. The texts are not free prose throughout: labels are split into contents, ingredient
 * and form, and dosages are read for their waiting days, so wording and punctuation count. Only
 * the lime nitrogen advice comes from elsewhere, appended to one control text.
 */
import { limeNitrogenCare } from '../limeNitrogen'
import type { Documents } from '../records'

/**
 * A dosage belongs to one crop and one trouble: 10%苯醚甲环唑水分散粒剂 is 50～80克/亩 with 14 days on 胡萝卜, but
 * 30～60克/亩 with 10 days on 大蒜, so don't copy one across. Start it with the range, as the tests
 * compare "50～80克/亩" from its first character. Waiting days may be left out only for early uses
 * such as 浸种. An empty medicines map means that no product is named, and the control text has to
 * do. Keep 、 out of disease and pest names, because describeTreatment splits its list of troubles
 * there.
 */
export const rootVegetables = {
  胡萝卜: {
    diseases: [
      {
        name: '黑斑病',
        brief: '叶缘黑褐，叶片卷枯',
        etiology: '胡萝卜链格孢，真菌',
        symptom:
          '从叶尖、叶缘出现不规则黑褐色斑，周围组织发黄，重时叶片卷缩焦枯，像被火烤过；叶柄上有长条斑，湿时长黑霉。',
        cause: '种子和病残体带菌。28℃左右、秋季多雨露重、土薄缺肥早衰时重。',
        control: '种子用50℃温水浸20分钟；轮作两年；封垄前后追肥，防止早衰；收后清除病叶。',
        medicines: { '10%苯醚甲环唑水分散粒剂': '50～80克/亩，喷雾，安全间隔期14天' },
        looks: { shape: 'blotch', size: 14, count: 16, colour: 'black', halo: 'yellow', place: 'edge' },
      },
      {
        name: '软腐病',
        brief: '肉质根软烂发臭',
        etiology: '胡萝卜软腐果胶杆菌，细菌',
        symptom: '地上部叶片发黄萎蔫，肉质根从根头或伤口开始水浸状褐变，软化溃烂，流出汁液，有臭味，贮藏时成堆烂。',
        cause: '从虫伤、裂口、冻伤侵入。高温多雨、低洼积水、地下害虫多时重。',
        control: '高垄栽培，雨后排水；治地下害虫，少伤根；剔除裂根伤根再贮藏，窖温保持0～3℃。',
        medicines: { '20%噻菌铜悬浮剂': '75～100毫升/亩，喷淋根头，安全间隔期14天' },
        looks: { on: 'fruit', shape: 'blotch', size: 40, count: 3, colour: 'darkBrown', halo: 'soaked', place: 'tip' },
      },
    ],
    pests: [
      {
        name: '蛴螬',
        brief: '咬伤肉质根，死苗',
        etiology: '鞘翅目金龟甲科的幼虫',
        symptom: '幼虫白胖，身体弯成C形，咬断幼苗的根，把肉质根啃出坑洞，伤口变黑，容易软腐。',
        cause: '施未腐熟粪肥、前茬是花生大豆或草地的田多。春秋两季在表土为害，夏冬钻到深处。',
        control: '施腐熟有机肥；秋后深翻晒冻，捡拾幼虫；6～7月用黑光灯诱杀金龟子。',
        medicines: { '2亿孢子/克金龟子绿僵菌颗粒剂': '4～6公斤/亩，播前撒施后翻入土中' },
        looks: { on: 'fruit', insect: 'grub', shape: 'holes', size: 12, count: 6, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: '新黑田五寸',
        habit: '中早熟，播种后100～110天收获，耐热，抽薹晚，春秋都可种。',
        feeding: '每亩底施腐熟有机肥3方、硫酸钾复合肥40公斤，肉质根膨大期追钾肥10公斤。',
        features: '根长18～20厘米，圆柱形，皮、肉、心都是橙红色，单根重200克左右，裂根少。',
      },
    ],
    cases: [
      {
        name: '分叉、裂口',
        keyword: '一个长成好几条腿',
        description:
          '拔出来有两三条腿，或者竖着裂一道口子。分叉是因为地里有石块、生粪，翻得浅，或间苗伤了根；裂口是前面旱、后面突然浇大水。措施：深翻25厘米，捡净石块，粪要腐熟；起垄直播不移栽；两叶、四叶各间一次苗；膨大期水浇匀，熟了就收。',
        looks: { tissue: 'lightGreen', curled: true },
      },
    ],
  },

  白萝卜: {
    diseases: [
      {
        name: '霜霉病',
        brief: '多角黄斑，叶背白霉',
        etiology: '寄生霜霉，卵菌',
        symptom: '下部叶先出现多角形黄斑，叶背长白色霜霉，病斑连片后叶片枯黄，肉质根长不大；根上有时出现灰褐斑。',
        cause: '16～20℃、多雨露重时流行，早播、密植、连作地重。',
        control: '立秋后适期播种，及时间苗定苗；高垄栽培，雨后排水；收后清园。',
        medicines: { '687.5克/升氟菌·霜霉威悬浮剂': '60～75毫升/亩，喷雾，安全间隔期7天' },
        looks: { shape: 'angular', size: 14, count: 18, colour: 'tan', halo: 'paleYellow', mould: 'white' },
      },
      {
        name: '黑腐病',
        brief: '根心变黑，叶缘V形斑',
        etiology: '野油菜黄单胞菌，细菌',
        symptom: '叶缘有“V”字形黄斑，叶脉变黑。肉质根外表正常，切开看一圈维管束发黑，重时中心变黑成空洞，但不臭。',
        cause: '种子带菌，从水孔和虫伤侵入，25～30℃、多雨、地势低时重。',
        control: '种子用50℃温水浸20分钟；轮作两年以上；治黄条跳甲和菜青虫，减少伤口。',
        medicines: { '46%氢氧化铜水分散粒剂': '25～30克/亩，喷雾，安全间隔期14天' },
        looks: { on: 'fruit', shape: 'streak', size: 40, count: 6, colour: 'black' },
      },
    ],
    pests: [
      {
        name: '黄条跳甲',
        brief: '叶面密布小孔，根皮有虫道',
        etiology: '鞘翅目叶甲科',
        symptom:
          '成虫黑色，翅上两条黄纹，善跳，把叶片咬满小圆孔，幼苗最怕。幼虫在土里啃根皮，留下弯曲黑道，萝卜表面成麻点。',
        cause: '春末夏初和秋季多，连作十字花科、天旱时重，成虫在落叶杂草下越冬。',
        control: '与葱蒜、瓜豆轮作；播前深翻晒土一周；铺地膜，放黄板，苗期罩防虫网；早晚成虫活跃时从田边向里喷药。',
        medicines: { '25%噻虫嗪水分散粒剂': '10～15克/亩，苗期喷雾，安全间隔期14天' },
        looks: { insect: 'beetle', shape: 'holes', size: 6, count: 34, colour: 'lightGreen' },
      },
    ],
    varieties: [
      {
        name: '白玉春',
        habit: '耐寒，抽薹晚，播种后约60天收获，适合早春大棚和露地栽培。',
        feeding: '每亩底施有机肥3方、复合肥40公斤，肉质根破肚时追氮钾肥一次，保持土壤湿润。',
        features: '根长圆柱形，长30厘米左右，白皮白肉，光滑，脆甜，单根重1～1.5公斤，不易糠心。',
      },
    ],
    cases: [
      {
        name: '糠心',
        keyword: '外面好好的，切开是空的',
        description:
          '萝卜轻，切开像棉絮，没水分。多是收晚了，抽了薹，或者前期水大、后期干；贮藏时太热、太干也会糠。措施：掰一根叶柄看，叶柄空了心，萝卜多半也糠了，马上收；膨大期地不能干；收后切掉叶子，埋在湿沙或土里，0～3℃存。',
        looks: { tissue: 'paleYellow' },
      },
    ],
  },

  生姜: {
    diseases: [
      {
        name: '姜瘟病',
        brief: '叶片萎黄，姜块软烂流脓',
        etiology: '茄科雷尔氏菌，细菌，又叫青枯病',
        symptom:
          '先是叶片中午打蔫，叶缘卷曲，从下往上发黄枯死。茎基部和姜块水浸状黄褐，内部软烂，一挤就流出白色脓状菌液，有臭味，最后只剩空皮。',
        cause: '姜种和土壤带菌，随水成片传播。立秋前后高温多雨、连作、低洼积水时最重。',
        control:
          '用无病姜种，掰姜时剔除变色姜；轮作三年以上，起高垄，不大水漫灌。发现病株连土挖走，病穴撒石灰封闭，周围筑埂挡水。',
        medicines: {
          '46%氢氧化铜水分散粒剂': '1000～1500倍液，喷淋或灌根，安全间隔期28天',
          '8亿个/克蜡质芽孢杆菌可湿性粉剂': '240～320克/100公斤姜种，浸种30分钟',
        },
        looks: { wilted: true, tissue: 'yellow', place: 'edge' },
      },
      {
        name: '茎基腐病',
        brief: '茎基褐腐缢缩，容易拔起',
        etiology: '腐霉菌，卵菌',
        symptom: '近地面的茎基部先有暗褐色水浸斑，绕茎一周后缢缩腐烂，叶片从下往上发黄，地上茎一拔就断，姜块不流脓。',
        cause: '培土后多雨、地温高、重茬时重，病菌在土里越冬。',
        control: `轮作换茬，种前用石灰氮闷地；深沟高垄，雨后排水；分次浅培土，不伤茎。${limeNitrogenCare}`,
        medicines: { '72.2%霜霉威盐酸盐水剂': '5～8毫升/平方米，发病初期喷淋茎基部，安全间隔期7天' },
        looks: { on: 'shoot', shape: 'streak', size: 52, count: 4, colour: 'brown', halo: 'soaked' },
      },
      {
        name: '根结线虫病（癞皮病）',
        brief: '根和姜块长疙瘩，皮粗',
        etiology: '根结线虫',
        symptom: '根上和姜块上有大小不一的疙瘩，皮粗、裂口，像癞皮；地上部分矮小、叶子发黄。',
        cause: '重茬、沙地最重，靠姜种传。',
        control: '换茬三年；选光滑的姜做种；夏天灌水盖膜闷地；栽时用药，选标签上写着生姜的。',
        medicines: {},
        looks: { tissue: 'paleYellow', wilted: true },
      },
    ],
    pests: [
      {
        name: '玉米螟',
        brief: '蛀茎，心叶枯死',
        etiology: '鳞翅目草螟科，又叫钻心虫',
        symptom: '幼虫从叶鞘或心叶钻进茎里，孔口有虫粪，心叶枯黄，一拔就出，茎易被风折断，姜块减产。',
        cause: '一年两三代，6月中下旬到8月最重，靠近玉米的田多。',
        control: '冬前处理玉米秸；用黑光灯、性诱剂诱蛾；剪除枯心苗，捏死幼虫；卵孵化盛期放赤眼蜂或用药。',
        medicines: { '5%氯虫苯甲酰胺悬浮剂': '40～60毫升/亩，喷心叶，安全间隔期14天' },
        looks: { on: 'shoot', insect: 'caterpillar', shape: 'round', size: 14, count: 3, colour: 'darkBrown' },
      },
    ],
    stress: [
      {
        name: '日灼黄叶',
        brief: '苗期遮阴，勤浇小水',
        symptom: '苗期叶片发黄发白，叶尖叶缘干枯，植株矮小，分枝少。',
        cause: '姜怕强光，5～7月直晒、地温超过30℃又干旱时最重。',
        control: '播后插姜草或拉遮阳网，透光四成左右，立秋前后撤掉；清晨或傍晚浇小水。',
        plans: { 叶面喷施: ['0.3%磷酸二氢钾加0.2%硫酸镁溶液，傍晚喷，每隔7天一次，共2次'] },
        looks: { tissue: 'cream', shape: 'streak', size: 30, count: 6, colour: 'tan', place: 'edge' },
      },
    ],
    varieties: [
      {
        name: '莱芜大姜',
        habit: '株高80～90厘米，茎秆粗、分枝少，谷雨前后播种，霜降前收，喜肥喜湿，怕涝。',
        feeding: '每亩底施有机肥5方、豆饼100公斤，“三股杈”时重追复合肥50公斤，立秋前后再追一次。',
        features: '姜块肥大，节少而稀，黄皮黄肉，辣味浓，单株重0.8～1.5公斤，宜出口和贮藏。',
      },
    ],
    cases: [
      {
        name: '姜块瘦小多叉',
        keyword: '只长秧，不长姜',
        description:
          '地上部很旺，刨出来姜块细长、分叉多、颜色青。多因培土浅、晚，姜块见光；立秋后还偏施氮肥；重茬根线虫多。措施：立秋前后开始，分三次培土，总厚15厘米以上；“三股杈”后以钾肥为主；重茬地先闷棚或换地。',
        looks: { tissue: 'lightGreen', shape: 'streak', size: 20, count: 6, colour: 'yellow' },
      },
    ],
  },

  大蒜: {
    diseases: [
      {
        name: '叶枯病',
        brief: '叶尖枯白，斑上黑霉',
        etiology: '匍柄霉，真菌',
        symptom:
          '从下部叶的叶尖开始，先有白色小圆点，扩成灰白到灰褐色长椭圆斑，上面长黑霉，叶片从尖往下枯死，重时抽不出薹。',
        cause: '4～5月多雨、露重时流行。播种早、越冬叶片受冻、缺肥早衰的田重。',
        control: '轮作，适期播种；返青后清除枯叶；增施钾肥，雨后排水；抽薹前先喷一次药。',
        medicines: {
          '10%苯醚甲环唑水分散粒剂': '30～60克/亩，喷雾，安全间隔期10天',
          '75%肟菌·戊唑醇水分散粒剂': '10～15克/亩，喷雾，安全间隔期14天',
        },
        looks: { shape: 'streak', size: 26, count: 9, colour: 'cream', edge: 'tan', centre: 'black', place: 'tip' },
      },
      {
        name: '锈病',
        brief: '叶上橙黄粉疱',
        etiology: '葱柄锈菌，真菌',
        symptom: '叶片和假茎上先有淡黄色小点，鼓成椭圆形疱斑，破裂后散出橙黄色粉，后期长黑褐色疱，叶片早枯，蒜头变小。',
        cause: '15～20℃、春季多雨、氮肥过多时流行，在大葱、洋葱上也能过冬。',
        control: '不与葱类连作、邻作；增施磷钾肥，雨后排水；中心病团一出现就喷药封锁。',
        medicines: { '430克/升戊唑醇悬浮剂': '10～15毫升/亩，喷雾，安全间隔期14天' },
        looks: { shape: 'round', size: 6, count: 30, colour: 'orange', halo: 'paleYellow' },
      },
      {
        name: '紫斑病',
        brief: '叶上紫斑，有轮纹',
        etiology: '链格孢，真菌',
        symptom: '叶尖和花薹上先有白点，扩大成黄褐到紫色的长圆斑，有同心轮纹，潮湿时长黑霉，叶子从斑处折断。',
        cause: '天暖多雨、缺肥、蓟马多时最重。',
        control: '换茬；排水，不脱肥；治好蓟马；发病初期用药，选标签上写着大蒜的。',
        medicines: {},
        looks: { shape: 'blotch', size: 26, count: 4, colour: 'purple', rings: true, halo: 'yellow' },
      },
    ],
    pests: [
      {
        name: '蒜蛆',
        brief: '蛀食蒜头，叶片发黄',
        etiology: '双翅目花蝇科和眼蕈蚊科的幼虫',
        symptom: '白色小蛆从根盘钻进蒜头和假茎基部，蒜瓣被蛀空腐烂发臭，叶片从叶尖发黄，植株矮小，一拔就断。',
        cause: '成虫喜欢臭味，施生粪、烂母蒜多的田最重，春季返青到抽薹前是高峰。',
        control: '粪肥充分腐熟并深施；剔除伤瓣病瓣再播；返青后挂糖醋液诱杀成虫；浇水淹蛆。',
        medicines: { '40%辛硫磷乳油': '600～800毫升/亩，随水灌根，安全间隔期17天' },
        looks: { insect: 'grub', tissue: 'yellow', place: 'edge' },
      },
    ],
    stress: [
      {
        name: '冻害黄尖',
        brief: '浇好冻水，返青轻补肥',
        symptom: '越冬后叶尖发白干枯，外叶贴地发黄，重时假茎发软，缺苗断垄。',
        cause: '播得太早太浅、冬前旺长，或没浇封冻水，遇上-10℃以下的大风寒流。',
        control: '寒露前后播种，深3厘米；小雪前浇透封冻水，盖地膜或碎草；返青后清除枯叶。',
        plans: {
          叶面喷施: ['0.5%尿素加0.3%磷酸二氢钾溶液，返青后喷两次，间隔7天'],
          追肥: ['返青水每亩带尿素10公斤'],
        },
        looks: { shape: 'streak', size: 50, count: 5, colour: 'cream', edge: 'tan', place: 'tip' },
      },
    ],
    varieties: [
      {
        name: '苍山大蒜',
        habit: '中早熟，寒露前后播种，来年5月下旬收，生育期约240天，较耐寒。',
        feeding: '每亩底施有机肥4方、硫酸钾复合肥75公斤，返青和抽薹后各追一次。',
        features: '蒜头白皮，四至六瓣，瓣大匀称，黏辣香浓，蒜薹粗长脆嫩，耐贮藏。',
      },
    ],
    cases: [
      {
        name: '二次生长（马尾蒜）',
        keyword: '蒜瓣发芽，从叶里又长小苗',
        description:
          '收前蒜瓣又长出叶子，蒜头散开成马尾状，一掰就碎。多因蒜种冷藏过、播得过早、蒜瓣太大，春季氮肥和水又过多。措施：不用冷库蒜作种；适期播种；返青后氮肥分次少施，抽薹前不缺钾；已经发生的及早采收蒜薹、早刨。',
        looks: { tissue: 'lightGreen', curled: true },
      },
    ],
  },

  洋葱: {
    diseases: [
      {
        name: '紫斑病',
        brief: '紫褐大斑，有轮纹',
        etiology: '葱链格孢，真菌',
        symptom: '叶和花梗中部先有白色小凹点，扩成椭圆形紫褐色大斑，有同心轮纹，湿时长黑霉，绕一圈后从病处折断。',
        cause: '25～27℃、多雨、蓟马咬伤多、脱肥时重，种子和病残体带菌。',
        control: '轮作两年；及时治蓟马；鳞茎膨大期不缺肥；晴天收获，晾干再贮藏。',
        medicines: {
          '10%苯醚甲环唑水分散粒剂': '30～75克/亩，喷雾，安全间隔期10天',
          '43%氟菌·肟菌酯悬浮剂': '20～30毫升/亩，喷雾，安全间隔期7天',
        },
        looks: { shape: 'round', size: 22, count: 6, colour: 'purple', edge: 'brown', halo: 'yellow', rings: true },
      },
      {
        name: '霜霉病',
        brief: '长椭圆黄斑，长白紫霉',
        etiology: '葱霜霉，卵菌',
        symptom: '叶面出现边缘不清的长椭圆形淡黄斑，湿时长一层白色到紫灰色霉，叶片在病斑处弯折枯死，鳞茎变软。',
        cause: '10～20℃、早春多雨多雾、大水漫灌时流行。',
        control: '高畦栽培，晴天小水；清除越冬病株；初见病斑立即喷药，药液加展着剂才能沾住叶面。',
        medicines: { '60%唑醚·代森联水分散粒剂': '60～100克/亩，喷雾，安全间隔期14天' },
        looks: { shape: 'streak', size: 36, count: 6, colour: 'paleYellow', mould: 'purple' },
      },
    ],
    pests: [
      {
        name: '蓟马',
        brief: '叶面银白小点',
        etiology: '缨翅目蓟马科，葱蓟马',
        symptom: '成虫若虫躲在叶腋锉吸汁液，叶面密布银白色小点和条斑，重时叶片发白、扭曲枯黄，鳞茎长不大。',
        cause: '4～6月天旱、气温23～28℃时最多，大雨和浇水能压低虫量。',
        control: '清除田边杂草和葱蒜残株；干旱时勤浇水；挂蓝板；喷药对准叶腋，早晨或傍晚进行。',
        medicines: { '10%溴氰虫酰胺可分散油悬浮剂': '18～24毫升/亩，喷雾，安全间隔期3天' },
        looks: { insect: 'thrips', shape: 'round', size: 4, count: 48, colour: 'white' },
      },
    ],
    varieties: [
      {
        name: '天正201',
        habit: '中熟，长日照类型，9月上旬育苗，立冬前定植，来年5月底到6月初收获。',
        feeding: '每亩底施有机肥4方、复合肥60公斤，返青和鳞茎膨大初期各追一次氮钾肥。',
        features: '黄皮，近圆球形，单球重300克左右，肉质脆、辣味淡，耐贮藏，适合出口。',
      },
    ],
    cases: [
      {
        name: '先抽薹、不长头',
        keyword: '春天窜出花薹，葱头小',
        description:
          '开春有一部分先抽出花薹，葱头又小又硬。因为秋天播得太早，苗越冬时太粗，受了一冬的冷就要开花。措施：按当地日子播，越冬时苗像筷子细，不超过0.8厘米粗；太粗的苗单栽；见到薹就从底下掐掉，葱头还能长，但先吃、不贮藏。',
        looks: { tissue: 'lightGreen', shape: 'streak', size: 18, count: 4, colour: 'cream' },
      },
    ],
  },

  马铃薯: {
    diseases: [
      {
        name: '晚疫病',
        brief: '叶缘水浸黑斑，白霉圈',
        etiology: '致病疫霉，卵菌',
        symptom:
          '叶尖叶缘先有水浸状绿褐斑，很快变黑，叶背病斑边上长一圈白霉，几天内全田焦黑发臭。块茎表面有褐色凹陷斑，切开皮下变褐。',
        cause: '病薯带菌。白天20℃左右、夜里10～13℃、连续两天叶面有水就会流行，现蕾开花期最怕。',
        control: '用脱毒种薯，切刀用酒精消毒；高垄培土，雨后排水；连阴雨前先喷保护药，收前一周割秧。',
        medicines: {
          '687.5克/升氟菌·霜霉威悬浮剂': '75～100毫升/亩，喷雾，安全间隔期7天',
          '100克/升氰霜唑悬浮剂': '32～40毫升/亩，喷雾，安全间隔期7天',
          '10%氟噻唑吡乙酮可分散油悬浮剂': '13～20毫升/亩，喷雾，安全间隔期10天',
        },
        looks: { shape: 'blotch', size: 36, count: 5, colour: 'black', halo: 'soaked', mould: 'white', place: 'edge' },
      },
      {
        name: '早疫病',
        brief: '褐色轮纹小斑',
        etiology: '茄链格孢，真菌',
        symptom: '下部老叶先发病，出现近圆形褐斑，有同心轮纹，边上有窄黄圈，病斑多时叶片干枯，湿时长黑霉。',
        cause: '25～28℃、有露水、沙地缺肥早衰时重，一般在晚疫病之前出现。',
        control: '施足基肥，花期追钾肥；轮作两年；收后清除病秧。',
        medicines: {
          '250克/升嘧菌酯悬浮剂': '30～50毫升/亩，喷雾，安全间隔期14天',
          '50%啶酰菌胺水分散粒剂': '20～30克/亩，喷雾，安全间隔期5天',
        },
        looks: { shape: 'round', size: 15, count: 11, colour: 'brown', edge: 'darkBrown', halo: 'yellow', rings: true },
      },
      {
        name: '疮痂病',
        brief: '薯皮粗糙的疮疤',
        etiology: '疮痂链霉菌',
        symptom: '薯皮上先有褐点，扩大成粗糙、开裂的疮疤，只伤皮，不烂里面，卖相差。',
        cause: '碱性地、结薯时干旱、施了生粪的地最重。',
        control: '选没疤的薯块做种；换茬三四年；结薯时保持土湿；不撒石灰和草木灰，不用生粪。长出疤后打药没用。',
        medicines: {},
        looks: { on: 'fruit', shape: 'round', size: 14, count: 9, colour: 'tan', edge: 'brown' },
      },
      {
        name: '黑胫病',
        brief: '茎基发黑，整棵枯死',
        etiology: '果胶杆菌，细菌',
        symptom: '苗矮、叶子发黄上卷，茎基部变黑、腐烂，一拔就断，薯块从脐部往里烂，发臭。',
        cause: '种薯带菌、切刀不消毒、地湿时最重。',
        control: '选健康种薯；切一个就把刀在高锰酸钾水里泡一下；切口晾干再种；病棵连薯挖走；排水。',
        medicines: {},
        looks: { on: 'shoot', wilted: true, shape: 'blotch', size: 44, count: 2, colour: 'black' },
      },
    ],
    pests: [
      {
        name: '蚜虫',
        brief: '吸食嫩叶，传播病毒',
        etiology: '半翅目蚜科，以桃蚜为主',
        symptom: '聚在嫩叶背面和顶梢吸汁，叶片卷曲，更要紧的是传播卷叶病毒、Y病毒，使薯块一年比一年小。',
        cause: '春季气温15～25℃、少雨时有翅蚜迁飞，种薯田周围有桃树、油菜的重。',
        control: '种薯田远离桃园菜地，用网棚隔离；挂黄板监测；拔除病株；有翅蚜一出现就用药。',
        medicines: { '10%氟啶虫酰胺水分散粒剂': '35～50克/亩，喷雾，安全间隔期7天' },
        looks: { insect: 'aphid', curled: true, tissue: 'lightGreen' },
      },
      {
        name: '二十八星瓢虫',
        brief: '叶背啃出透明网纹',
        etiology: '鞘翅目瓢虫科',
        symptom: '橘红色带很多黑点的硬壳虫和带刺的黄幼虫在叶背啃叶肉，只剩一层透明的皮和一道道纹，叶子干枯。',
        cause: '5～8月天暖时多。',
        control: '清早抖落捉虫，摘掉叶背的黄卵块；收后清净残株；虫小时用药，选标签上写着马铃薯的。',
        medicines: {},
        looks: { insect: 'beetle', shape: 'holes', size: 10, count: 12, colour: 'lightGreen' },
      },
      {
        name: '蛴螬',
        brief: '在土里啃薯块',
        etiology: '鞘翅目金龟子的幼虫，又叫地蚕',
        symptom: '白色、弯成C形的肥虫子在土里啃根和薯块，留下一个个洞，苗会蔫死。',
        cause: '施了生粪、前茬花生或草地的地最重。',
        control: '粪要沤熟；翻地时捡虫；灯光诱金龟子；播种时用药，选标签上写着马铃薯的。',
        medicines: {},
        looks: { on: 'fruit', insect: 'grub', shape: 'holes', size: 14, count: 4, colour: 'darkBrown' },
      },
      {
        name: '地老虎',
        brief: '咬断幼苗',
        etiology: '鳞翅目夜蛾科，又叫土蚕、切根虫',
        symptom: '夜里出来把幼苗齐地咬断，早上看见断苗，扒开旁边的土能找到灰黑色的肥虫子，一碰就蜷起来。',
        cause: '春天、杂草多、低洼潮湿的地最重。',
        control:
          '栽前除草翻地；清早扒开断苗旁的土捉虫；泡桐叶盖在地里过夜，早上翻开捉；断苗多时用药，选标签上写着这种作物的，傍晚用。',
        medicines: {},
        looks: { wilted: true, insect: 'grub' },
      },
    ],
    deficiencies: [
      {
        name: '缺钾',
        brief: '底施硫酸钾，现蕾前追钾',
        symptom: '下部叶先从叶尖叶缘发黄，变成古铜色焦边，叶片下卷，薯块小，切开易发黑。',
        cause: '马铃薯一亩要带走二十多公斤钾，沙土、只施氮磷肥时最缺。',
        control: '每亩底施硫酸钾30公斤，不用氯化钾；现蕾前再补一次。',
        plans: {
          追肥: ['现蕾前每亩冲施硫酸钾10～15公斤'],
          叶面喷施: ['0.3%磷酸二氢钾溶液，花期起每隔7天一次，共3次'],
        },
        looks: { tissue: 'rust', place: 'edge', curled: true },
      },
    ],
    varieties: [
      {
        name: '荷兰15号',
        habit: '早熟，出苗后60～65天收获，株型直立，适合二季作区早春地膜和大棚栽培。',
        feeding: '每亩底施有机肥3方、硫酸钾复合肥100公斤，现蕾前后叶面喷磷酸二氢钾。',
        features: '薯块长椭圆，黄皮黄肉，芽眼浅，结薯集中，宜鲜食和出口；不抗晚疫病。',
      },
      {
        name: '希森6号',
        habit: '中熟，出苗后约90天收获，株高60厘米左右，耐旱，适合一季作区和山东春播。',
        feeding: '每亩底施复合肥100公斤，盛花期前追硫酸钾15公斤，保持土壤湿润防畸形薯。',
        features: '薯块长椭圆，黄皮黄肉，芽眼浅，干物质含量高，薯条加工和鲜食都行，丰产。',
      },
    ],
    cases: [
      {
        name: '青头薯',
        keyword: '薯皮发绿，吃着麻',
        description:
          '薯块露在土外见光，皮和肉变绿，产生龙葵素，吃了会中毒，不能上市。原因是播得浅、培土晚、雨后垄土冲塌，或收后放在亮处。措施：出齐苗和封垄前各培一次土，薯上土层不少于10厘米；收后当天遮光入库，贮藏处不见光。',
        looks: { tissue: 'green', shape: 'blotch', size: 30, count: 4, colour: 'olive' },
      },
    ],
  },

  红薯: {
    diseases: [
      {
        name: '黑斑病',
        brief: '薯块黑色圆斑，味苦',
        etiology: '甘薯长喙壳，真菌',
        symptom:
          '薯块上有黑色圆形凹陷斑，边界清楚，中间长刺毛状黑霉，切开薯肉墨绿发苦，有毒，人畜都不能吃。苗基部有黑斑，栽后死苗。',
        cause: '病薯、病苗带菌，窖温23～27℃、薯块有伤口时最重。',
        control:
          '选无病薯块，高剪苗，不带基部栽；轮作两年；收获轻拿，下窖前先通风，灯放下去会灭就不能下人；入窖后35～37℃高温愈合四天，再保持12～14℃。',
        medicines: { '70%甲基硫菌灵可湿性粉剂': '1600～2000倍液，浸种薯10分钟后育苗' },
        looks: { on: 'fruit', shape: 'round', size: 26, count: 4, colour: 'black', edge: 'darkBrown' },
      },
      {
        name: '茎线虫病',
        brief: '薯块糠心，皮上龟裂',
        etiology: '腐烂茎线虫',
        symptom: '薯块从外面看没事，拿着发轻，切开白褐相间成干糠状；也有的皮色发暗、龟裂。茎蔓基部髓部变褐空心。',
        cause: '种薯、秧苗和土壤传播，沙土地、连作地重，一旦进地多年不断。',
        control: '用抗病品种和无病苗；轮作玉米、小麦三年以上；病薯病蔓集中烧掉，不喂猪、不沤肥。',
        medicines: {},
        looks: { on: 'fruit', shape: 'streak', size: 26, count: 9, colour: 'darkBrown', edge: 'tan' },
      },
    ],
    pests: [
      {
        name: '甘薯天蛾',
        brief: '大青虫吃光叶片',
        etiology: '鳞翅目天蛾科',
        symptom: '幼虫粗大，尾部有一根角，绿色或褐色，把叶片吃成大缺刻，大发生时几天只剩叶柄和蔓，地上有大粒虫粪。',
        cause: '一年三四代，8～9月最重，夏季少雨、前期干旱时容易大发生。',
        control: '冬耕灭蛹；黑光灯诱蛾；结合提蔓捉大虫；三龄前用药。',
        medicines: { '32000IU/毫克苏云金杆菌可湿性粉剂': '30～50克/亩，傍晚喷雾，安全间隔期3天' },
        looks: { insect: 'caterpillar', shape: 'holes', size: 24, count: 7, colour: 'lightGreen' },
      },
      {
        name: '蛴螬',
        brief: '在土里啃薯块',
        etiology: '鞘翅目金龟子的幼虫，又叫地蚕',
        symptom: '白色、弯成C形的肥虫子在土里啃薯块，留下一个个洞，容易烂，卖相差。',
        cause: '施了生粪、前茬花生或草地的地最重。',
        control: '粪要沤熟；翻地时捡虫；灯光诱金龟子；栽苗时用药，选标签上写着红薯的。',
        medicines: {},
        looks: { on: 'fruit', insect: 'grub', shape: 'holes', size: 14, count: 4, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: '烟薯25',
        habit: '春薯生长期120～140天，蔓长中等，结薯整齐，适合丘陵沙壤地。',
        feeding: '每亩底施有机肥2方、硫酸钾25公斤，控制氮肥，防止只长蔓不结薯。',
        features: '薯块纺锤形，红皮，橘红肉，烤后流糖汁、软糯，最适合烤薯，不抗茎线虫病。',
      },
      {
        name: '济薯26',
        habit: '蔓细长，耐旱耐瘠，结薯早而集中，春夏都可栽。',
        feeding: '每亩底施复合肥40公斤，少用氮肥；膨大期叶面喷0.3%磷酸二氢钾两次。',
        features: '薯块纺锤形，红皮黄肉，薯形美观，软甜细腻，耐贮藏，抗根腐病和蔓割病。',
      },
    ],
    cases: [
      {
        name: '光长秧不长薯',
        keyword: '秧子满地，刨开只有细根',
        description:
          '叶子又黑又大，秧子爬满地，到秋天刨开只有手指粗的根。多因氮肥多、水大、地肥、栽得晚。措施：种红薯少施氮、多施钾；七月底秧子太旺的，提起来抖断节上的须根，再放回原处，不要翻过来；雨后排水；喷0.3%磷酸二氢钾，隔10天一次，共2次。',
        looks: { tissue: 'soaked', curled: true },
      },
    ],
  },
} satisfies Documents
