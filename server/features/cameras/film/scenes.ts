import { nineCrops, type NineCrop } from '../../../../src/features/standards/nineCrops'
import { crops } from '../../../pictures/crops'
import { svg } from '../../../pictures/drawings'
import { thingAt } from '../../../pictures/icons'
import { field, inGreenhouse } from '../../../pictures/landscapes'

/** What a camera sees at a moment between 0 and 1, whose end leads back to the beginning. */
type Scene = (moment: number) => string

/** Crops that grow under the open sky. */
const outdoors = new Set<string>(['梨', '苹果'])

/** The grower comes up the path between the rows and goes back; the plants in front move in the air. */
const among =
  (crop: NineCrop['name']): Scene =>
  (moment) => {
    const comes = moment < 0.5
    const nearness = 0.3 + (comes ? moment : 1 - moment)
    const step = 4 * Math.abs(Math.sin(moment * 24 * Math.PI))
    return view(
      (outdoors.has(crop) ? field : inGreenhouse)(crops[crop])(),
      thingAt(comes ? 'woman-walking-facing-right-light' : 'woman-walking-light', {
        x: 400 - 160 * nearness + 60 * (nearness - 0.5),
        y: 318 - 70 * nearness - step,
        size: 320 * nearness,
      }),
      // The picture behind has defined what its rows consist of.
      ...[-1, 1].map((side) =>
        swaying(moment, side, `<use href="#plant" transform="translate(${400 + side * 330} 620) scale(2.4)"/>`),
      ),
    )
  }

/** The way to the field, with people who pass. */
const gate: Scene = (moment) =>
  view(
    field()(),
    thingAt('house-with-garden', { x: 40, y: 170, size: 220 }),
    thingAt('tractor', { x: 900 - 1300 * moment, y: 330 + Math.sin(moment * 80 * Math.PI) * 2, size: 200 }),
    thingAt('chicken', { x: 560 + 60 * Math.sin(moment * 4 * Math.PI), y: 470, size: 60 }),
    swaying(moment, 1, thingAt('deciduous-tree', { x: 560, y: 130, size: 300 })),
  )

/** The part of an 800 by 600 picture that a camera shows. */
const view = (...shapes: string[]) => svg(640, 360, `<svg viewBox="0 130 800 450">${shapes.join('')}</svg>`)

const swaying = (moment: number, side: number, shape: string) =>
  `<g transform="rotate(${2.5 * Math.sin(moment * 8 * Math.PI + side)} ${400 + side * 330} 620)">${shape}</g>`

/** By name: the way to the field, and each crop that cameras watch. */
export const scenes: Record<string, Scene> = {
  gate,
  ...Object.fromEntries(nineCrops.map(({ name }) => [crops[name], among(name)])),
}
