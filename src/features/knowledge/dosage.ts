/**
 * Reads how a medicine is used, as the library writes it: "24～32毫升/亩，喷雾，安全间隔期5天". What is used before there
 * is anything to pick, such as a seed dressing, has no waiting time.
 */
export function readDosage(dosage: string) {
  const [, use = dosage, days] = /^(.*)，安全间隔期(\d+)天$/.exec(dosage) ?? []
  return { use, daysBeforeHarvest: days ? Number(days) : undefined }
}

export const waitBeforeHarvest = (days: number) => `打药后等${days}天再采`
