/*
 * Turns the library of crops around: it lists medicines under ailments, while a register lists
 * uses under medicines. The loops fill `uses` first, and then each medicine in it becomes one
 * registration. Its serial is the order in which the library first mentions it, so reordering the
 * library changes ids, codes, makers and dates.
 */
import type { PesticideRegistration } from '../../../src/features/registries/operations'
import type { Crop } from '../../pictures/crops'
import { library } from '../knowledge/library'
import { readLabel, type Medicine } from '../knowledge/medicines'
import { dayIn, yearOf } from './dates'
import type { Entry } from './find'
import { makerOf } from './firms'
import { groups, seedTreatment } from './pesticideGroups'

/** For what each medicine that the library of crops names is registered: 番茄早疫病, and how to use it there. */
const uses = new Map<Medicine, { crop: Crop; use: string }[]>()
for (const crop of Object.keys(library) as Crop[]) {
  for (const { name, medicines } of [...library[crop].diseases, ...library[crop].pests]) {
    for (const [medicine, dosage] of Object.entries(medicines) as [Medicine, string][]) {
      // Some pests are named after their crop: 苹果黄蚜.
      const use = `${name.startsWith(crop) ? '' : crop}${name}：${dosage}`
      // The same crop comes up again for each of its ailments that the medicine treats, so the
      // crops are made unique further down.
      uses.set(medicine, [...(uses.get(medicine) ?? []), { crop, use }])
    }
  }
}

const storages = {
  alive: '存放在阴凉、干燥、避光处，温度不超过25℃，开袋后尽快用完。运输时防晒、防雨。',
  flammable: '易燃，远离火源和热源，存放在阴凉、通风处并加锁。不与食品、饲料、种子混放混运。',
  other: '存放在阴凉、干燥、通风处并加锁，远离儿童。不与食品、饲料、种子混放混运。',
}

export const pesticides = [...uses].map(([name, registeredFor], serial): Entry<PesticideRegistration> => {
  const { contents, activeIngredient, dosageForm, toxicity } = readLabel(name)
  // The form counts before the ingredient: a seed treatment keeps its own advice even if a group
  // lists what is in it. A medicine without any group counts as chemical and just lacks the
  // group's texts.
  const group = dosageForm.includes('种')
    ? seedTreatment
    : groups.find(({ members }) => members.includes(activeIngredient))
  const maker = makerOf(group?.isBiological ? 'biologicals' : 'chemicals', serial)
  const year = yearOf(serial)
  // Biological comes first, so a living product sold as 乳油 is still stored as alive.
  const storage = group?.isBiological ? 'alive' : dosageForm === '乳油' ? 'flammable' : 'other'
  const registration: PesticideRegistration = {
    id: String(2001 + serial),
    name,
    toxicity,
    dosage: dosageForm,
    total: contents,
    // No year has so many registrations, so this can't be a real product's number.
    code: `PD${year}${9001 + serial}`,
    fac_name: maker.name,
    fac_address: maker.address,
    fac_person: maker.person,
    fac_tel: maker.phone,
    sdate: dayIn(year, serial),
    edate: dayIn(year + 5, serial),
    tag_purpose: [group?.performance, ...registeredFor.map(({ use }) => use)].filter(Boolean).join('\n'),
    tag_matters: `${group?.precautions ?? ''}用药前看清标签，以标签上登记的作物和用量为准。`,
    tag_storage: storages[storage],
  }
  // The purpose is searched too, which is how 番茄早疫病 finds a medicine. Precautions and storage stay
  // out, because their stock phrases would match nearly everything.
  const { code, fac_name, tag_purpose } = registration
  return {
    registration,
    texts: [name, code, fac_name, tag_purpose],
    crops: [...new Set(registeredFor.map(({ crop }) => crop))],
  }
})
