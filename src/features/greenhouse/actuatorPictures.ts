/** By actuator index: the picture, the same in red for what isn't ready yet, and how it moves while it runs. */
export const actuatorPictures = [
  {
    blue: 'greenhouse/watering.png',
    red: 'greenhouse/watering-not-ready.png',
    motion: 'tilts',
  },
  {
    blue: 'greenhouse/blind.png',
    red: 'greenhouse/blind-not-ready.png',
    motion: 'rolls',
  },
  ...Array.from({ length: 3 }, () => ({
    blue: 'greenhouse/vent.png',
    red: 'greenhouse/vent-not-ready.png',
    motion: 'turns',
  })),
]
