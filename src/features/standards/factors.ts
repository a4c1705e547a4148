/** What a crop wants of its surroundings, in the order in which stages list it. `field` is its name in requests. */
export const factors = [
  { name: '空气温度', field: 'kqwd', unit: '°C' },
  { name: '空气湿度', field: 'kqsd', unit: '%' },
  { name: '土壤温度', field: 'trwd', unit: '°C' },
  { name: '土壤湿度', field: 'trsd', unit: '%' },
  { name: '二氧化碳', field: 'eyht', unit: 'ppm' },
  { name: '光照', field: 'gz', unit: 'klx' },
  { name: '土壤PH值', field: 'trph', unit: '' },
  { name: '土壤EC值', field: 'trec', unit: 'mS/cm' },
] as const
