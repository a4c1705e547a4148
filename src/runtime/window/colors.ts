type Rgb = [red: number, green: number, blue: number]

const read = (color: string) => (color.match(/[\da-f]{2}/gi) ?? []).map((part) => parseInt(part, 16)) as Rgb

/** Whether dark text reads better than white text on this colour, given as #rrggbb. */
export function isLight(color: string): boolean {
  const [red = 0, green = 0, blue = 0] = read(color)
  return (red * 299 + green * 587 + blue * 114) / 1000 > 180
}

/** The colour itself where it is light, otherwise as dark as it takes to read white text on it in the sun. */
export function readableGround(color: string): string {
  let parts = read(color)
  while (!isLight(color) && 1.05 / (luminance(parts) + 0.05) < 5) parts = parts.map((part) => part * 0.97) as Rgb
  return `rgb(${parts.map(Math.round).join(' ')})`
}

/** From 0 for black to 1 for white, as eyes see it. */
export function luminance(parts: readonly number[]): number {
  const [red, green, blue] = parts.map((part) => {
    const share = part / 255
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4
  }) as Rgb
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}
