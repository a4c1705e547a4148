const digits = '零一二三四五六七八九'

/** Writes out what the robot would read wrongly: it takes 4.4 for two numbers, and knows no units. */
export const readable = (text: string) =>
  text
    .replace(/(\d+)\.(\d+)/g, (_, whole, parts) => `${whole}点${[...parts].map((digit) => digits[digit]).join('')}`)
    .replace(/(\d)\s*[-–~～—]\s*(?=\d)/g, '$1到')
    .replace(/(\d+(点[零一二三四五六七八九]+)?)[%％]/g, '百分之$1')
    .replaceAll('℃', '摄氏度')
    .replace(/kg/gi, '千克')
    // In these it expects phonemes.
    .replace(/[[\]]/g, ' ')
