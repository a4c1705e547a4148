/*
 * Gathers what is written of the crops into one record, passes each document through withFamily,
 * and flattens the result into rows of one shape. `library` keeps the typed lists, from which
 * pictures.ts draws; `allEntries` goes through the same crops and gives reference.ts the rows to
 * store. Varieties and cases have to fit the columns of diseases, so their readers must know by
 * the kind what a column holds.
 */
import { cropPicture, type Crop } from '../../pictures/crops'
import { apple } from './crops/apple'
import { berriesAndNuts } from './crops/berriesAndNuts'
import { cereals } from './crops/cereals'
import { cherry } from './crops/cherry'
import { cucumber } from './crops/cucumber'
import { flowersAndTea } from './crops/flowersAndTea'
import { fruitVegetables } from './crops/fruitVegetables'
import { grape } from './crops/grape'
import { leafVegetables } from './crops/leafVegetables'
import { legumes } from './crops/legumes'
import { mushrooms } from './crops/mushrooms'
import { oilseeds } from './crops/oilseeds'
import { pear } from './crops/pear'
import { pepper } from './crops/pepper'
import { rootVegetables } from './crops/rootVegetables'
import { southernFruits } from './crops/southernFruits'
import { stoneFruits } from './crops/stoneFruits'
import { strawberry } from './crops/strawberry'
import { tomato } from './crops/tomato'
import { watermelon } from './crops/watermelon'
import { withFamily } from './families'
import type { Ailment, CropKnowledge, DifficultCase, Disorder, Variety } from './records'
import type { Kind } from './tables'

/** What an agronomist wrote of each crop. */
const documents: Record<Crop, CropKnowledge> = {
  番茄: tomato,
  黄瓜: cucumber,
  辣椒: pepper,
  草莓: strawberry,
  葡萄: grape,
  梨: pear,
  樱桃: cherry,
  苹果: apple,
  西瓜: watermelon,

  ...fruitVegetables,
  ...leafVegetables,
  ...rootVegetables,
  ...legumes,
  ...cereals,
  ...oilseeds,
  ...mushrooms,
  ...stoneFruits,
  ...berriesAndNuts,
  ...southernFruits,
  ...flowersAndTea,
}

/**
 * Keys keep the order in which they first appear, so 番茄 leads here and in the rows. A crop that
 * came twice would keep its first place but take the later document.
 */
const crops = Object.keys(documents) as Crop[]

export const library = Object.fromEntries(crops.map((crop) => [crop, withFamily(crop, documents[crop])])) as Record<
  Crop,
  CropKnowledge
>

/**
 * pictures.ts registers its drawings under this same path, so both must go through this function.
 * The kind is no part of it: a disease and a pest of one crop with the same name would share a
 * picture.
 */
export const entryPicture = (crop: Crop, name: string) => `upload/knowledge/${crop}/${name}.png`

/** The whole library in the form in which the tables keep it, but for the crops' ids. */
export const allEntries = () =>
  crops.flatMap((crop) => rowsOf(crop, library[crop]).map((row) => ({ crop, etiology: '', ...row })))

interface Row {
  kind: Kind
  name: string
  brief: string
  symptom: string
  cause: string
  control: string
  /**
   * Where a row has none, the '' that allEntries spreads first remains.
   */
  etiology?: string
  picture: string
  medicines?: Ailment['medicines']
  plans?: Disorder['plans']
}

function rowsOf(
  crop: Crop,
  { diseases, pests, soil = [], stress = [], deficiencies = [], varieties = [], cases = [] }: CropKnowledge,
): Row[] {
  const own = (kind: Kind) => (entry: Ailment | Disorder) => ({
    kind,
    ...entry,
    picture: entryPicture(crop, entry.name),
  })
  return [
    ...diseases.map(own('disease')),
    ...pests.map(own('pest')),
    ...soil.map(own('soil')),
    ...stress.map(own('stress')),
    ...deficiencies.map(own('deficiency')),
    ...varieties.map((variety) => varietyRow(crop, variety)),
    ...cases.map((difficult) => caseRow(crop, difficult)),
  ]
}

/**
 * A variety has no looks to draw, so it shows the crop's picture. Its habit, feeding and features
 * go into symptom, cause and control, from which listCropVarieties takes them back.
 */
const varietyRow = (crop: Crop, { name, habit, feeding, features }: Variety): Row => ({
  kind: 'variety',
  name,
  brief: '',
  symptom: habit,
  cause: feeding,
  control: features,
  picture: cropPicture(crop),
})

const caseRow = (crop: Crop, { name, keyword, description }: DifficultCase): Row => ({
  kind: 'case',
  name,
  brief: keyword,
  symptom: description,
  cause: '',
  control: '',
  picture: entryPicture(crop, name),
})
