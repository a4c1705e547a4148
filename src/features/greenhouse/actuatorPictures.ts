import { cloudPicture } from '@/shell/pictures'

/** What each actuator is, by its index. */
export const actuatorKinds = ['watering', 'blind', 'vent', 'vent', 'vent'] as const

/** An actuator's picture; it is red for one that isn't ready yet. */
export const actuatorPicture = (actuator: number, isReady = true) =>
  cloudPicture(`greenhouse/${actuatorKinds[actuator]}${isReady ? '' : '-not-ready'}.png`)
