/*
 * Holds what is known of two mushrooms, 香菇 and 平菇, as plain data. Both have diseases, pests,
 * varieties and cases, but no deficiencies, which ailments.ts treats as an empty list. Cases take
 * another path there than diseases: the keyword and the description together become the signs, and
 * control stays empty. The advice after 措施 therefore travels within the signs and has to stay in
 * the description. An entry's place in its list, from 0, goes along with it: 褐腐病 of 香菇 is disease
 * 1.
 */
import type { Documents } from '../records'

/**
 * An empty medicines object is a valid answer and gives an empty list; the entries for 菇蚊 have
 * none, and their control says not to spray while mushrooms are growing. Both crops have a 菇蚊, so
 * the crop decides between them: whoever says 菌蛆 about 香菇 gets 菌蛆 and 菇蚊 as names to look for. The
 * shares in the feeding of 808 add up to 100 (78 + 20 + 1 + 1), so a change to one needs a change
 * to another; the water content is stated apart from them.
 */
export const mushrooms = {
  香菇: {
    diseases: [
      {
        name: '绿霉病',
        brief: '菌棒长绿霉，发软',
        etiology: '木霉属真菌',
        symptom: '菌棒上先长白色棉毛状菌丝，三五天后变成绿色粉霉，越扩越大，香菇菌丝消退，菌棒发黑变软、不出菇。',
        cause: '灭菌不透、袋子有孔、高温高湿不通风、越夏烧菌后最容易发生。',
        control: '拌料后当天灭菌，100℃保持14小时以上；发菌温度不超过25℃，勤通风；发现霉斑早挖除，重的搬出棚外深埋。',
        medicines: { '40%二氯异氰尿酸钠可溶粉剂': '40～48克/100公斤干料，拌料预防' },
        looks: { shape: 'blotch', size: 30, count: 7, colour: 'white', mould: 'green' },
      },
      {
        name: '褐腐病',
        brief: '菇体变褐软腐，有臭味',
        etiology: '荧光假单胞菌等，细菌',
        symptom: '幼菇停止生长，菌盖和菌柄由白变褐，水浸状软腐发黏，有臭味，一碰就烂，能一批批传下去。',
        cause: '喷水过多、菇面长期积水、20℃以上闷热、用水不干净时重。',
        control: '喷水后立即通风，不打关门水；用干净井水；病菇连根摘除，停水两天，工具用漂白粉水消毒。',
        medicines: {},
        looks: { shape: 'blotch', size: 40, count: 4, colour: 'darkBrown', halo: 'tan' },
      },
    ],
    pests: [
      {
        name: '菇蚊',
        brief: '幼虫吃菌丝、钻菇柄',
        etiology: '双翅目眼蕈蚊科',
        symptom: '小黑蚊子在棚里飞，幼虫白色黑头，钻进菌棒吃菌丝，菌棒发黑出水；也从菇柄钻进菌盖，菇里有虫道。',
        cause: '16～25℃、棚内潮湿、废料堆在旁边时繁殖最快，春秋两季重。',
        control: '棚口和通风口装60目纱网；挂黄板和诱虫灯；及时清走废棒、烂菇；出菇期间不打药。',
        medicines: {},
        looks: { insect: 'fly', shape: 'holes', size: 7, count: 12, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: '808',
        habit: '中高温型，菌龄约120天，出菇温度15～28℃，最适18～22℃，适合秋栽和反季节栽培。',
        feeding: '木屑78%、麸皮20%、石膏1%、糖1%，含水量55%左右，不要加多麸皮。',
        features: '菇形圆整，肉厚柄短，单菇大，不易开伞，适合鲜销和保鲜出口。',
      },
    ],
    cases: [
      {
        name: '畸形菇',
        keyword: '菇盖歪，菇腿长',
        description:
          '菇腿又细又长，菇盖小、歪着长，或者几个挤成一团。多因棚里闷，二氧化碳高，光又暗；菌棒没长熟就出菇也会这样。措施：每天早晚放风半小时以上，棚里有能看报的散光；菌棒转成红褐色再出菇；一棒上留十来个，挤的早摘；采下的畸形菇没有病，可以吃。',
        looks: { shape: 'blotch', size: 30, count: 3, colour: 'tan' },
      },
    ],
  },

  平菇: {
    diseases: [
      {
        name: '绿霉病',
        brief: '料面长绿霉，不出菇',
        etiology: '木霉属真菌',
        symptom: '料面先有白色菌丝团，很快变成绿色粉层，平菇菌丝被吃掉，菌袋发黑发臭，不出菇。',
        cause: '原料发霉、拌料偏酸偏湿、发菌温度高于28℃、通风差时重。',
        control: '用新鲜干燥的原料，暴晒后加2%～3%石灰；发菌温度22～25℃；发病处撒生石灰盖住，重的搬走。',
        medicines: { '40%二氯异氰尿酸钠可溶粉剂': '40～48克/100公斤干料，拌料预防' },
        looks: { shape: 'blotch', size: 28, count: 8, colour: 'white', mould: 'green' },
      },
      {
        name: '黄斑病',
        brief: '菌盖黄褐斑，发黏',
        etiology: '托拉斯假单胞菌，细菌',
        symptom: '菌盖上出现黄色到黄褐色斑，表面发黏有水膜，整丛变黄停长，卖相差，但不很快腐烂。',
        cause: '喷水后不通风、菇面积水、温差大结露时最重。',
        control: '喷水少量多次，喷后通风半小时；菇房湿度不超过90%；摘掉病菇，停水一天，喷石灰水上清液。',
        medicines: {},
        looks: { shape: 'blotch', size: 20, count: 10, colour: 'yellow', edge: 'tan' },
      },
    ],
    pests: [
      {
        name: '菇蚊',
        brief: '幼虫吃菌丝、钻菇柄',
        etiology: '双翅目眼蕈蚊科',
        symptom: '幼虫白色黑头，在料里吃菌丝，料面发黑松散；钻进菇柄和菌褶，菇体发黄枯死。',
        cause: '16～25℃、潮湿、菇根没清净时繁殖最快。',
        control: '装60目纱网，挂黄板和诱虫灯；每潮菇采完刮净菇根；老菌袋及时运走；出菇期间不打药。',
        medicines: {},
        looks: { insect: 'fly', shape: 'holes', size: 7, count: 12, colour: 'darkBrown' },
      },
    ],
    varieties: [
      {
        name: '灰美2号',
        habit: '中低温型，出菇温度8～25℃，发菌约30天，适合秋冬春三季栽培。',
        feeding: '玉米芯或棉籽壳为主，加麸皮10%、石灰3%，含水量60%～65%。',
        features: '菌盖灰色到灰黑，肉厚、韧性好，不易破碎，丛大，转潮快，适合远运。',
      },
    ],
    cases: [
      {
        name: '小菇成片发黄死掉',
        keyword: '刚冒头就干黄，不再长',
        description:
          '菇蕾长到黄豆、花生米大，一片片发黄、发软。多因水直接喷在小菇上，风口对着吹，或温度忽高忽低。措施：菇盖没有一元硬币大以前，水只喷地面和空中；放风慢一点，不让风直吹；死菇当天摘净，不然招菇蚊。',
        looks: { tissue: 'yellow', shape: 'blotch', size: 14, count: 8, colour: 'tan' },
      },
    ],
  },
} satisfies Documents
