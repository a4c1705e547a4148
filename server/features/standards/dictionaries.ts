/** Standards store the place of their class and their environment, counted from 1, so new ones go to the end. */
export const standardClasses = ['绿色', '有机', '良好农业规范', '常规']
export const environments = ['日光温室', '塑料大棚', '连栋温室', '避雨棚', '露地']

/** Names for the stages of a crop's life, by kind of crop. */
export const stageNames: Record<string, string[]> = {
  通用: ['准备期', '播种期', '出苗期', '育苗期', '定植期', '缓苗期', '采收期'],
  果菜: ['伸蔓期', '现蕾期', '开花期', '坐果期', '结果期', '膨瓜期', '末瓜期'],
  叶菜: ['莲座期', '结球期', '抽薹期'],
  果树: ['休眠期', '萌芽期', '新梢期', '幼果期', '果实期', '膨大期', '转色期', '着色期', '养树期'],
  粮油: ['返青期', '分蘖期', '拔节期', '孕穗期', '抽穗期', '灌浆期', '结荚期', '膨薯期', '成熟期'],
}

/** Farm work by category, each with its icon. */
export const operationNames = {
  农艺: {
    浸种催芽: 'sowing',
    播种: 'sowing',
    育苗: 'sowing',
    嫁接: 'pruning',
    间苗: 'thinning',
    定植: 'planting',
    补苗: 'planting',
    浇水: 'watering',
    滴灌: 'watering',
    追肥: 'fertilizing',
    叶面追肥: 'spraying',
    吊蔓: 'tying',
    绑蔓: 'tying',
    压蔓: 'tying',
    落蔓: 'tying',
    拉枝: 'tying',
    整枝打杈: 'pruning',
    抹芽定梢: 'pruning',
    摘心: 'pruning',
    打老叶: 'pruning',
    修剪: 'pruning',
    放蜂授粉: 'pollinating',
    人工授粉: 'pollinating',
    疏花疏果: 'thinning',
    套袋: 'bagging',
    摘袋: 'bagging',
    转果: 'thinning',
    翻瓜: 'thinning',
    铺反光膜: 'lighting',
    补光: 'lighting',
    放风: 'ventilating',
    保温: 'warming',
    增施气肥: 'ventilating',
    拌料装袋: 'tilling',
    灭菌: 'warming',
    接种: 'sowing',
    翻堆: 'thinning',
    摆菌棒: 'planting',
    开袋: 'bagging',
    采收: 'harvesting',
  },
  植保: {
    查病害: 'scouting',
    查蚜虫: 'scouting',
    查蓟马: 'scouting',
    查白粉虱: 'scouting',
    查烟粉虱: 'scouting',
    查红蜘蛛: 'scouting',
    挂黄蓝板: 'trapping',
    挂诱捕器: 'trapping',
    释放天敌: 'releasing',
    喷药防病: 'spraying',
    喷药治虫: 'spraying',
    熏棚: 'spraying',
    刮老皮: 'cleaning',
    涂白: 'painting',
  },
  土壤: {
    清园: 'cleaning',
    高温闷棚: 'lighting',
    土壤消毒: 'spraying',
    施基肥: 'fertilizing',
    整地起垄: 'tilling',
    覆地膜: 'mulching',
    中耕松土: 'tilling',
    除草: 'weeding',
  },
}

export const operationIcon = (name: string) => `/task/${name}.png`

/** An operation's category and icon by its name, which is in the dictionary. */
export function describeOperation(name: string) {
  for (const [category, operations] of Object.entries<Record<string, string>>(operationNames)) {
    if (operations[name]) return { category, icon: operationIcon(operations[name]) }
  }
}
