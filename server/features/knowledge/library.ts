import { nineCrops } from '../../../src/features/standards/nineCrops'
import { cropPicture } from '../../pictures/crops'
import type { PlantCrop } from '../../pictures/plants'
import { apple } from './crops/apple'
import { cherry } from './crops/cherry'
import { cucumber } from './crops/cucumber'
import { grape } from './crops/grape'
import { pear } from './crops/pear'
import { pepper } from './crops/pepper'
import { strawberry } from './crops/strawberry'
import { tomato } from './crops/tomato'
import { watermelon } from './crops/watermelon'
import type { Ailment, CropKnowledge, DifficultCase, Disorder, Variety } from './records'
import type { Kind } from './tables'

/** What an agronomist wrote of each crop. */
export const library: Record<PlantCrop, CropKnowledge> = {
  番茄: tomato,
  黄瓜: cucumber,
  辣椒: pepper,
  草莓: strawberry,
  葡萄: grape,
  梨: pear,
  樱桃: cherry,
  苹果: apple,
  西瓜: watermelon,
}

export const entryPicture = (crop: PlantCrop, name: string) => `upload/knowledge/${crop}/${name}.png`

/** The whole library in the form in which the tables keep it. */
export const allEntries = () =>
  nineCrops.flatMap(({ id: productId, name: crop }) =>
    rowsOf(crop, library[crop]).map((row) => ({ productId, etiology: '', ...row })),
  )

interface Row {
  kind: Kind
  name: string
  brief: string
  symptom: string
  cause: string
  control: string
  etiology?: string
  picture: string
  medicines?: Ailment['medicines']
  plans?: Disorder['plans']
}

function rowsOf(crop: PlantCrop, knowledge: CropKnowledge): Row[] {
  const own = (kind: Kind) => (entry: Ailment | Disorder) => ({
    kind,
    ...entry,
    picture: entryPicture(crop, entry.name),
  })
  return [
    ...knowledge.diseases.map(own('disease')),
    ...knowledge.pests.map(own('pest')),
    ...knowledge.soil.map(own('soil')),
    ...knowledge.stress.map(own('stress')),
    ...knowledge.deficiencies.map(own('deficiency')),
    ...knowledge.varieties.map((variety) => varietyRow(crop, variety)),
    ...knowledge.cases.map((difficult) => caseRow(crop, difficult)),
  ]
}

const varietyRow = (crop: PlantCrop, { name, habit, feeding, features }: Variety): Row => ({
  kind: 'variety',
  name,
  brief: '',
  symptom: habit,
  cause: feeding,
  control: features,
  picture: cropPicture(crop),
})

const caseRow = (crop: PlantCrop, { name, keyword, description }: DifficultCase): Row => ({
  kind: 'case',
  name,
  brief: keyword,
  symptom: description,
  cause: '',
  control: '',
  picture: entryPicture(crop, name),
})
