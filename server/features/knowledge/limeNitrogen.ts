/** Calcium cyanamide burns skin and eyes, and with alcohol it is a poison for days. Stands wherever it is recommended. */
export const limeNitrogenCare =
  '撒石灰氮戴口罩、手套、护目镜；撒前一天到撒后七天不喝酒，喝了会中毒；揭膜翻地，晾7～10天再栽。'
