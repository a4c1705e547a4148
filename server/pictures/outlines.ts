/** How far a part's edge lies from its middle, in the direction of an angle; 0 points upwards. */
export type Outline = (angle: number) => number

/** A part of a plant as it looks when nothing ails it, around 0 0. */
export interface PlantPart {
  outline: Outline
  /** The direction of the end away from the stalk; upwards, unless said otherwise. */
  tip?: number
  /** Where it is no single body: its shapes. */
  bodies?: string
  tones: readonly [light: string, dark: string]
  /** In degrees; a long fruit lies aslant. */
  turn?: number
  /** Stands behind it: a stalk. */
  behind?: string
  /** Lies on its skin, under what ails it: veins, stripes, seeds. */
  skin: string
}

const { PI, abs, cos, hypot, max, min, sin } = Math

export const pointAt = (radius: number, angle: number) => ({ x: sin(angle) * radius, y: -cos(angle) * radius })

/** An outline as a path; small steps make it smooth enough. */
export function pathOf(outline: Outline, scale = 1): string {
  const steps = Array.from({ length: 180 }, (_, step) => {
    const angle = (step / 180) * 2 * PI
    const { x, y } = pointAt(outline(angle) * scale, angle)
    return `${x.toFixed(1)} ${y.toFixed(1)}`
  })
  return `M${steps.join('L')}z`
}

export const ellipse =
  (width: number, height: number): Outline =>
  (angle) =>
    1 / hypot(sin(angle) / width, cos(angle) / height)

/** Narrower towards the tip by this share of its width. */
export const tapered =
  (width: number, height: number, taper: number): Outline =>
  (angle) =>
    ellipse(width * (1 - taper * cos(angle)), height)(angle)

/** Lobes stand out between the notches; an odd number has one at the tip and a notch at the stalk. */
export const lobed =
  (outline: Outline, lobes: number, depth: number): Outline =>
  (angle) =>
    outline(angle) * (1 - depth + depth * cos(lobes * angle))

export const toothed =
  (outline: Outline, teeth: number, depth: number): Outline =>
  (angle) =>
    outline(angle) * (1 - depth * abs(sin((teeth * angle) / 2)))

/** Two round shoulders on both sides of the stalk. */
export const hearted =
  (outline: Outline): Outline =>
  (angle) =>
    outline(angle) * (1 - 0.34 * max(0, -cos(angle)) ** 12)

/** A piece of a stem, longer than the picture is high, so that its ends don't show. */
export const strip =
  (width: number): Outline =>
  (angle) =>
    min(width / abs(sin(angle) || 1e-6), 330 / abs(cos(angle) || 1e-6))
