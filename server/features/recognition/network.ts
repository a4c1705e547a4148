import { readFileSync } from 'node:fs'

/** A convolution, as `training/train.py` writes it down. */
interface Layer {
  /** How many numbers go into each output, and how many outputs there are for each place. */
  inputs: number
  outputs: number
  /** In px: of the square that it looks at, and how far that moves each time. */
  size: number
  stride: number
  /** Each channel is for itself. */
  each: boolean
  /** What falls below 0 becomes 0. */
  cut: boolean
  /** What goes into the layer that begins is added to what comes out of the one that adds. */
  begins?: boolean
  adds?: boolean
}

interface Weighed extends Layer {
  biases: Float32Array
  weights: Float32Array
}

/** Places side by side, line after line, with one number for each channel. */
interface Plane {
  numbers: Float32Array
  side: number
  channels: number
}

export interface Network {
  /** In px, of the photos that it takes. */
  side: number
  /** What it tells apart. */
  classes: string[]
  /** One score for each class, from a photo's red, green and blue. The exponents of the scores are in the ratio of the chances. */
  score: (photo: Uint8Array) => Float32Array
}

/** Numbers are multiplied two by two, so there is always room for one more. */
const even = (count: number) => count + (count % 2)

export function readNetwork(file: string): Network {
  const content = readFileSync(file)
  const start = content.indexOf('\n') + 1
  const head = JSON.parse(content.toString('utf8', 0, start)) as { side: number; classes: string[]; layers: Layer[] }
  const { side, classes } = head
  const layers = weigh(head.layers, new Uint8Array(content.subarray(start)).buffer)
  return { side, classes, score: (photo) => run(layers, photo, side).subarray(0, classes.length) }
}

/** Where a layer looks at one place only, a weight is a byte, and each output has the scale of its own. */
function weigh(layers: Layer[], content: ArrayBuffer): Weighed[] {
  const count = layers.reduce((sum, { size, inputs, outputs }) => sum + outputs * (size > 1 ? 1 + inputs : 2), 0)
  const numbers = new Float32Array(content, 0, count).values()
  const bytes = new Int8Array(content, 4 * count).values()
  return layers.map((layer) => {
    const { inputs, outputs, size, each } = layer
    const biases = new Float32Array(even(outputs))
    const scales = new Float32Array(outputs).fill(1)
    const weights = new Float32Array(even(inputs) * even(outputs))
    for (let output = 0; output < outputs; output++) biases[output] = next(numbers)
    if (size === 1) for (let output = 0; output < outputs; output++) scales[output] = next(numbers)
    for (let output = 0; output < outputs; output++) {
      for (let input = 0; input < inputs; input++) {
        // Where each channel is for itself, those for the same place in the square stand together.
        const place = each ? input * outputs + output : output * even(inputs) + input
        weights[place] = next(size > 1 ? numbers : bytes) * scales[output]!
      }
    }
    return { ...layer, biases, weights }
  })
}

const next = (numbers: Iterator<number>) => numbers.next().value as number

function run(layers: Weighed[], photo: Uint8Array, side: number): Float32Array {
  let plane: Plane = { numbers: Float32Array.from(photo, (light) => light / 127.5 - 1), side, channels: 3 }
  let kept = plane
  for (const layer of layers) {
    if (layer.begins) kept = plane
    if (layer === layers.at(-1)) plane = average(plane)
    plane = layer.each ? filter(plane, layer) : multiply(layer.size > 1 ? unfold(plane, layer) : plane, layer)
    if (layer.adds) kept.numbers.forEach((number, place) => (plane.numbers[place]! += number))
  }
  return plane.numbers
}

const emptyPlane = (side: number, channels: number): Plane => ({
  numbers: new Float32Array(even(side * side) * even(channels)),
  side,
  channels: even(channels),
})

/** Each output from all channels of the same place. Nearly all the time goes by in here: two by two is twice as quick. */
function multiply({ numbers, side, channels }: Plane, { outputs, weights, biases, cut }: Weighed): Plane {
  const result = emptyPlane(side, outputs)
  const { numbers: out, channels: width } = result
  const least = cut ? 0 : -Infinity
  for (let place = 0; place < side * side; place += 2) {
    const [here, next] = [place * channels, (place + 1) * channels]
    for (let output = 0; output < width; output += 2) {
      const [one, other] = [output * channels, (output + 1) * channels]
      let hereOne = biases[output]!
      let hereOther = biases[output + 1]!
      let nextOne = hereOne
      let nextOther = hereOther
      for (let channel = 0; channel < channels; channel++) {
        const inHere = numbers[here + channel]!
        const inNext = numbers[next + channel]!
        const toOne = weights[one + channel]!
        const toOther = weights[other + channel]!
        hereOne += inHere * toOne
        hereOther += inHere * toOther
        nextOne += inNext * toOne
        nextOther += inNext * toOther
      }
      const to = place * width + output
      out[to] = Math.max(hereOne, least)
      out[to + 1] = Math.max(hereOther, least)
      out[to + width] = Math.max(nextOne, least)
      out[to + width + 1] = Math.max(nextOther, least)
    }
  }
  return result
}

/** Calls for each place of the result and each place around it that it looks at. */
function around({ side }: Plane, { size, stride }: Layer, look: (to: number, from: number, step: number) => void) {
  const [reach, smaller] = [(size - 1) / 2, Math.ceil(side / stride)]
  for (let y = 0; y < smaller; y++) {
    for (let x = 0; x < smaller; x++) {
      for (let step = 0; step < size * size; step++) {
        const [row, column] = [y * stride + Math.floor(step / size) - reach, x * stride + (step % size) - reach]
        if (row < 0 || column < 0 || row >= side || column >= side) continue
        look(y * smaller + x, row * side + column, step)
      }
    }
  }
}

/** Each channel for itself, from the places around. */
function filter(plane: Plane, layer: Weighed): Plane {
  const { numbers, side, channels } = plane
  const result = emptyPlane(Math.ceil(side / layer.stride), channels)
  const out = result.numbers
  const { weights, biases, cut } = layer
  for (let place = 0; place < result.side ** 2; place++) out.set(biases, place * channels)
  around(plane, layer, (to, from, step) => {
    for (let channel = 0; channel < channels; channel++) {
      out[to * channels + channel]! += numbers[from * channels + channel]! * weights[step * channels + channel]!
    }
  })
  if (cut) for (let place = 0; place < out.length; place++) out[place] = Math.max(out[place]!, 0)
  return result
}

/** Lays the places around each place beside each other, so that they can be multiplied like channels. */
function unfold(plane: Plane, layer: Layer): Plane {
  const { size, stride } = layer
  const result = emptyPlane(Math.ceil(plane.side / stride), layer.inputs)
  around(plane, layer, (to, from, step) => {
    for (let channel = 0; channel < 3; channel++) {
      result.numbers[to * result.channels + channel * size ** 2 + step] = plane.numbers[from * 3 + channel]!
    }
  })
  return result
}

/** What each channel has on average in all places. */
function average({ numbers, side, channels }: Plane): Plane {
  const result = emptyPlane(1, channels)
  for (let place = 0; place < side ** 2; place++) {
    for (let channel = 0; channel < channels; channel++) {
      result.numbers[channel]! += numbers[place * channels + channel]! / side ** 2
    }
  }
  return result
}
