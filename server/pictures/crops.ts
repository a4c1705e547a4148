import { dish, type Pictures } from './drawings'

/** The crops that look like themselves, by the names that farmers call them, with the icon that draws each. */
export const crops = {
  水稻: 'sheaf-of-rice',
  小麦: 'wheat',
  玉米: 'ear-of-corn',
  谷子: 'millet',
  高粱: 'sorghum',
  大豆: 'soybeans',
  绿豆: 'mung-beans',
  红豆: 'beans',
  花生: 'peanuts',
  油菜籽: 'rapeseed',
  向日葵: 'sunflower',
  茶叶: 'herb',
  马铃薯: 'potato',
  红薯: 'roasted-sweet-potato',

  番茄: 'tomato',
  黄瓜: 'cucumber',
  辣椒: 'hot-pepper',
  甜椒: 'bell-pepper',
  茄子: 'eggplant',
  大白菜: 'chinese-cabbage',
  生菜: 'leafy-green',
  西兰花: 'broccoli',
  花椰菜: 'cauliflower',
  胡萝卜: 'carrot',
  白萝卜: 'white-radish',
  大蒜: 'garlic',
  洋葱: 'onion',
  生姜: 'ginger-root',
  豌豆: 'pea-pod',
  南瓜: 'pumpkin',
  冬瓜: 'wax-gourd',
  苦瓜: 'bitter-gourd',
  西葫芦: 'zucchini',
  香菇: 'brown-mushroom',

  苹果: 'red-apple',
  梨: 'pear',
  桃: 'peach',
  杏: 'apricot',
  李子: 'plum',
  枣: 'jujube',
  柿子: 'persimmon',
  葡萄: 'grapes',
  草莓: 'strawberry',
  蓝莓: 'blueberries',
  樱桃: 'cherries',
  西瓜: 'watermelon',
  甜瓜: 'melon',
  柑橘: 'tangerine',
  柠檬: 'lemon',
  猕猴桃: 'kiwi-fruit',
  火龙果: 'dragon-fruit',
  香蕉: 'banana',
  菠萝: 'pineapple',
  芒果: 'mango',
  椰子: 'coconut',
  板栗: 'chestnut',

  玫瑰: 'rose',
  郁金香: 'tulip',
  荷花: 'lotus',
  菊花: 'chrysanthemum',

  菠菜: 'spinach',
  芹菜: 'celery',
  韭菜: 'chives',
  大葱: 'green-onion',
  丝瓜: 'luffa',
  平菇: 'oyster-mushroom',
  苜蓿: 'four-leaf-clover',
} as const

export type Crop = keyof typeof crops

/** The catalogue's name of a crop's picture. Pages know it from an upload's name by its greater length. */
export const cropPicture = (crop: Crop) => `upload/catalogue/products/pictures/${crops[crop]}.png`

export const cropPictures: Pictures = Object.fromEntries(
  (Object.keys(crops) as Crop[]).map((crop) => [cropPicture(crop), dish(crops[crop])]),
)
