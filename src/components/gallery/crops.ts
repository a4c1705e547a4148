/*
 * Gives the gallery sample crops, each a name with its picture, in the order of the table below.
 */
import { cropPicture } from '@/shell/pictures'

/**
 * The shown name, and its picture's file name without the ending.
 */
const icons = {
  番茄: 'tomato',
  黄瓜: 'cucumber',
  辣椒: 'hot-pepper',
  茄子: 'eggplant',
  南瓜: 'pumpkin',
  苦瓜: 'bitter-gourd',
  冬瓜: 'wax-gourd',
  西葫芦: 'zucchini',
  草莓: 'strawberry',
  苹果: 'red-apple',
  葡萄: 'grapes',
  西瓜: 'watermelon',
  甜瓜: 'melon',
  大白菜: 'chinese-cabbage',
  马铃薯: 'potato',
  胡萝卜: 'carrot',
}

/** Something to show in the gallery. */
export const crops = Object.entries(icons).map(([name, icon]) => ({
  name,
  picture: cropPicture(`upload/catalogue/products/pictures/${icon}.png`),
}))
