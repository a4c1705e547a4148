import { ailing } from '../../pictures/ailments'
import type { Crop } from '../../pictures/crops'
import { dish, type Pictures } from '../../pictures/drawings'
import { entryPicture, library } from './library'

/** Whatever can be seen on a crop: diseases and pests first, then what soil, weather or food has done. */
const troublesOf = (crop: Crop) => {
  const { diseases, pests, soil = [], stress = [], deficiencies = [], cases = [] } = library[crop]
  return [diseases, pests, soil, stress, deficiencies, cases].flat()
}

export const pictures: Pictures = {
  'services/diseases.png': dish('microbe', 'red'),
  'services/stress.png': dish('thermometer', 'orange'),
  'services/cases.png': dish('red-question-mark', 'violet'),
  'services/deficiencies.png': dish('test-tube', 'blue'),

  ...Object.fromEntries(
    (Object.keys(library) as Crop[]).flatMap((crop) =>
      troublesOf(crop).map(({ name, looks }) => [entryPicture(crop, name), ailing(crop, looks)]),
    ),
  ),
}

/** What ails a crop, wherever else a picture shows it. */
export function sickPlant(crop: Crop, trouble: string) {
  const found = troublesOf(crop).find(({ name }) => name === trouble)
  if (!found) throw new Error(`The library has no ${trouble} of ${crop}`)
  return ailing(crop, found.looks)
}
