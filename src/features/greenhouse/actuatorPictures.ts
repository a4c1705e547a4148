/** By actuator index: the picture, the same in red for what isn't ready yet, and how it moves while it runs. */
export const actuatorPictures = [
  {
    blue: '0ce302c7141844c1bc6e0f3e00ea4b68.png',
    red: 'da2e67897f2548b3ba4bf7c2aa373904.png',
    motion: 'tilts',
  },
  {
    blue: '814b169dc4bd486d866fbdc48cab11a3.png',
    red: 'c1004dbed3fa49b49b2db00a7a62a895.png',
    motion: 'rolls',
  },
  ...Array.from({ length: 3 }, () => ({
    blue: '0c459b4c46964db29cf7e05fd7097fc6.png',
    red: '3cada4a9d2f740b29bf8fcff12ca724b.png',
    motion: 'turns',
  })),
]
