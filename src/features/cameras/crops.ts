import type { TileCrop } from '@/components/crops/tileCrops'

const pictures = [
  'd2b0c7e84f5a4a1f9c36e17b5a80f4d1',
  '7e95a3c1d08b4b62a4f7c92e61d3b05f',
  '3f8c6d20b7e14c95861ad4f0e92b7c3a',
  'a61e09f7c3d542b8b07f5e8d1c4936be',
  '58d4b1fa906e4e73a2c8f36b07d95e1c',
  'c07f2e95b8a34d16935e6bd1f4a8072d',
  '91b3e8d65c7f4f0a8d24a5c0e7f1b396',
  '0ea7f4c82d9b41538cf6e03b9a5d17c4',
  'f5296cb0e1d84a7ab3970d8e4c62f1a5',
]

/** The picture that a camera has of the crop it watches: a name in the cloud picture store. */
export const cameraPicture = ({ plantType }: TileCrop) => `/${pictures[plantType - 1]}.png`
