/** Stands wherever a medicine or work with one is shown. */
export const sprayingSafely = '打药戴口罩、手套，穿长袖长裤，不逆风打；打完洗手洗脸，再吃东西、抽烟。'
