import { cloudPicture } from '@/shell/pictures'

/** Stands where no camera has anything to tell. */
export const allIsWell = cloudPicture('devices/no-messages.png')
