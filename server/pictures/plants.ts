import type { NineCrop } from '../../src/features/standards/nineCrops'
import type { Crop } from './crops'
import { fruits } from './fruits'
import { leaves } from './leaves'
import { strip, type PlantPart } from './outlines'

/** The crops that cameras watch and whose diseases photos are compared with. */
export type PlantCrop = NineCrop['name']
/** A fruit is whatever is harvested of the crop. A shoot is green, a branch has bark. */
export type Part = 'leaf' | 'fruit' | 'shoot' | 'branch'

const branch: PlantPart = {
  outline: strip(125),
  tones: ['#b79a76', '#7d6145'],
  behind:
    '<g fill="#5da544"><path d="M80-120C150-260 290-250 330-180 270-70 170-60 80-120z"/><path d="M-80 90C-150-40-290-30-335 40-270 150-170 150-80 90z"/><path d="M90 190c90-90 200-60 230 10-60 80-160 70-230-10z"/></g>',
  skin: '<g fill="none" stroke="#6a5039" stroke-width="4" opacity=".45"><path d="M-70-330q14 160-4 320t10 340M-20-330q-16 200 2 330t-8 330M40-330q12 150 0 330t6 330M84-330q-10 220 2 330t-4 330"/></g>',
}

const shoot: PlantPart = {
  ...branch,
  outline: strip(80),
  tones: ['#a8cf6a', '#5f9440'],
  skin: '<path fill="none" stroke="#cfe9a0" stroke-width="5" opacity=".6" d="M-40-330V330M14-330V330"/>',
}

export function plantPart(crop: Crop, part: Part): PlantPart {
  if (part === 'leaf') return leaves[crop]
  if (part === 'shoot') return shoot
  if (part === 'branch') return branch
  const fruit = fruits[crop]
  if (!fruit) throw new Error(`fruits.ts has no drawing for ${crop}`)
  return { ...fruit, tip: Math.PI }
}
