import { upperClassOf } from '../standards/catalogue'

/** What markets trade besides crops, with the icon that draws each. They aren't planted, so no crop picker offers them. */
export const otherGoods = {
  水产品: { 草鱼: 'fish', 对虾: 'shrimp', 梭子蟹: 'crab', 牡蛎: 'oyster', 鱿鱼: 'squid' },
  畜产品: { 猪肉: 'bacon', 牛肉: 'cut-of-meat', 羊肉: 'meat-on-bone', 鸡肉: 'poultry-leg', 鸡蛋: 'egg' },
}

/** In the order in which people look for them. */
export const categories = ['蔬菜', '果品', '粮油', '水产品', '畜产品', '花草茶']

export function categoryOf(product: string): string {
  if (product in otherGoods.水产品) return '水产品'
  if (product in otherGoods.畜产品) return '畜产品'
  const upperClass = upperClassOf(product) ?? ''
  return upperClass === '水果' ? '果品' : upperClass
}

/** What fruit and vegetable markets trade. */
export const produce = ['蔬菜', '果品']
