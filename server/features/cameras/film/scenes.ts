import { svg } from '../../../pictures/drawings'
import { thingAt } from '../../../pictures/icons'
import { field, inGreenhouse } from '../../../pictures/landscapes'

/** What a camera sees at a moment between 0 and 1, whose end leads back to the beginning. */
type Scene = (moment: number) => string

/** A person walks along the rows; the leaves move in the air of the fans. */
const greenhouse: Scene = (moment) =>
  view(
    inGreenhouse('leafy-green')(),
    thingAt('woman-walking-facing-right-light', {
      x: 1500 * moment - 350,
      y: 270 - 6 * Math.abs(Math.sin(moment * 24 * Math.PI)),
      size: 210,
    }),
    ...[-1, 1].map((side) => swaying(moment, side, thingAt('herb', { x: 250 + side * 330, y: 330, size: 300 }))),
  )

/** The way to the field, with people who pass. */
const gate: Scene = (moment) =>
  view(
    field()(),
    thingAt('house-with-garden', { x: 40, y: 170, size: 220 }),
    thingAt('tractor', { x: 900 - 1300 * moment, y: 330 + Math.sin(moment * 80 * Math.PI) * 2, size: 200 }),
    thingAt('chicken', { x: 560 + 60 * Math.sin(moment * 4 * Math.PI), y: 470, size: 60 }),
    swaying(moment, 1, thingAt('deciduous-tree', { x: 560, y: 130, size: 300 })),
  )

export const scenes = { greenhouse, gate }
export type SceneName = keyof typeof scenes

/** The part of an 800 by 600 picture that a camera shows. */
const view = (...shapes: string[]) => svg(640, 360, `<svg viewBox="0 130 800 450">${shapes.join('')}</svg>`)

const swaying = (moment: number, side: number, shape: string) =>
  `<g transform="rotate(${2.5 * Math.sin(moment * 8 * Math.PI + side)} ${400 + side * 330} 620)">${shape}</g>`
