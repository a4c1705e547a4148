import sharp, { type Sharp } from 'sharp'
import { tones } from '../../pictures/ailments'

/**
 * How often which two colours lie near each other, and how often farther apart. Spots of one colour, size and rim
 * leave the same pattern wherever they are on a leaf, and however the photo is turned.
 */
export type Pattern = Float32Array

/** In px, of a picture whose longer side has this many. */
const side = 128
const distances = [2, 5, 11]

/** Of healthy and sick plants; each pixel counts as the one that it resembles most. */
const healthy = ['#78bf4b', tones.green, '#3c8437', '#1d4630']
const colours = [...new Set([...healthy, ...Object.values(tones), '#d3301f'])]
/** Healthy green fills most of a photo and tells least. */
const weightOfGreen = 0.3
const swatches = (colours: readonly string[]) =>
  sharp(Buffer.from(colours.map((colour) => colour.slice(1)).join(''), 'hex'), {
    raw: { width: colours.length, height: 1, channels: 3 },
  })
const palette = readLab(swatches(colours))

interface Lab {
  /** Lightness, from green to red, and from blue to yellow, for one pixel after the other. */
  pixels: Float32Array
  width: number
  height: number
}

async function readLab(picture: Sharp): Promise<Lab> {
  const { data, info } = await picture
    .toColourspace('lab')
    .raw({ depth: 'float' })
    .toBuffer({ resolveWithObject: true })
  return { pixels: new Float32Array(new Uint8Array(data).buffer), width: info.width, height: info.height }
}

const reduced = (picture: Uint8Array, brightness = 1) =>
  sharp(picture).autoOrient().resize(side, side, { fit: 'inside' }).flatten().linear(brightness, 0)

/** The pattern of a picture as it would look in this much more light. */
export async function readPattern(picture: Uint8Array, brightness?: number): Promise<Pattern> {
  const { width, height, ...lab } = await readLab(reduced(picture, brightness))
  const labels = await nameColours(lab.pixels)
  const size = colours.length ** 2
  const pattern = new Float32Array(size * distances.length)
  distances.forEach((distance, step) => {
    const aslant = Math.round(distance * Math.SQRT1_2)
    const pairs = countPairs(labels, width, height, [
      [distance, 0],
      [0, distance],
      [aslant, aslant],
      [aslant, -aslant],
    ])
    pattern.set(pairs, step * size)
  })
  return pattern
}

async function nameColours(pixels: Float32Array): Promise<Uint8Array> {
  const { pixels: known } = await palette
  const labels = new Uint8Array(pixels.length / 3)
  for (let pixel = 0; pixel < pixels.length; pixel += 3) {
    let least = Infinity
    for (let colour = 0; colour < known.length; colour += 3) {
      const lightness = pixels[pixel]! - known[colour]!
      const red = pixels[pixel + 1]! - known[colour + 1]!
      const yellow = pixels[pixel + 2]! - known[colour + 2]!
      // Light changes within a photo; the colours themselves do so less.
      const distance = (lightness * lightness) / 2 + red * red + yellow * yellow
      if (distance >= least) continue
      least = distance
      labels[pixel / 3] = colour / 3
    }
  }
  return labels
}

/** The square roots of the shares that each pair of colours has, so that rare ones count as well. */
function countPairs(labels: Uint8Array, width: number, height: number, steps: [right: number, down: number][]) {
  const counts = new Float32Array(colours.length ** 2)
  let all = 0
  for (const [right, down] of steps) {
    for (let y = Math.max(0, -down); y < height - Math.max(0, down); y++) {
      for (let x = 0; x < width - right; x++) {
        const [one, other] = [labels[y * width + x]!, labels[(y + down) * width + x + right]!]
        const weight = Math.max(one, other) < healthy.length ? weightOfGreen : 1
        counts[Math.min(one, other) * colours.length + Math.max(one, other)]! += weight
        all += weight
      }
    }
  }
  return counts.map((count) => Math.sqrt(count / all))
}

/** 1 for the same pattern, 0 for two that share no colours. */
export function likeness(one: Pattern, other: Pattern): number {
  let common = 0
  one.forEach((share, pair) => (common += share * other[pair]!))
  return common / distances.length
}

/**
 * Which share of a picture is as green as leaves are, or as colourful as a ripe fruit of these tones. What is as blue
 * as the sky or somebody's clothes counts against it.
 */
export async function shareOfPlant(picture: Uint8Array, ripe: readonly string[]): Promise<number> {
  const [{ pixels }, { pixels: tones }] = await Promise.all([readLab(reduced(picture)), readLab(swatches(ripe))])
  let plant = 0
  for (let pixel = 0; pixel < pixels.length; pixel += 3) {
    const [toRed, toYellow] = [pixels[pixel + 1]!, pixels[pixel + 2]!]
    if ((toRed < -8 && toYellow > 6) || isAsRipe(toRed, toYellow, tones)) plant++
    else if (toYellow < -8 && Math.abs(toRed) < 12) plant--
  }
  return plant / (pixels.length / 3)
}

/** Soil, skin and wood have the hue of some fruits, but none of them is nearly as colourful. */
function isAsRipe(toRed: number, toYellow: number, tones: Float32Array) {
  const colourful = Math.hypot(toRed, toYellow)
  for (let tone = 0; tone < tones.length; tone += 3) {
    const [red, yellow] = [tones[tone + 1]!, tones[tone + 2]!]
    const ripe = Math.hypot(red, yellow)
    const sameHue = (toRed * red + toYellow * yellow) / (colourful * ripe)
    if (colourful > 0.7 * ripe && sameHue > 0.97) return true
  }
  return false
}
