/** The names of a province, of a city in it and of one of the city's parts. */
export interface Region {
  province: string
  city: string
  area: string
}

export const regionText = ({ province, city, area }: Region) => [province, city, area].join('-')
