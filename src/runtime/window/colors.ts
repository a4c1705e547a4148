/** Whether dark text reads better than white text on this colour, given as #rrggbb. */
export function isLight(color: string): boolean {
  const [red = 0, green = 0, blue = 0] = (color.match(/[\da-f]{2}/gi) ?? []).map((part) => parseInt(part, 16))
  return (red * 299 + green * 587 + blue * 114) / 1000 > 200
}
