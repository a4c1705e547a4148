import { ailing } from '../../pictures/ailments'
import { dish, type Pictures } from '../../pictures/drawings'
import type { PlantCrop } from '../../pictures/plants'
import { entryPicture, library } from './library'

export const pictures: Pictures = {
  'services/diseases.png': dish('microbe', 'red'),
  'services/stress.png': dish('thermometer', 'orange'),
  'services/cases.png': dish('red-question-mark', 'violet'),
  'services/deficiencies.png': dish('test-tube', 'blue'),

  ...Object.fromEntries(
    (Object.keys(library) as PlantCrop[]).flatMap((crop) => {
      const { diseases, pests, soil, stress, deficiencies, cases } = library[crop]
      return [diseases, pests, soil, stress, deficiencies, cases]
        .flat()
        .map(({ name, looks }) => [entryPicture(crop, name), ailing(crop, looks)])
    }),
  ),
}

/** A disease of the library, wherever else a picture shows it. */
export function sickPlant(crop: PlantCrop, disease: string) {
  const found = library[crop].diseases.find(({ name }) => name === disease)
  if (!found) throw new Error(`The library has no ${disease} of ${crop}`)
  return ailing(crop, found.looks)
}
