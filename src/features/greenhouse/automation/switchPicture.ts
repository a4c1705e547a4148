import { $imgAddress } from '@/shell/settings'

/** What an editor shows beside a thing that is chosen, and beside one that isn't. */
export const switchPicture = (name: string, isOn: boolean) =>
  `${$imgAddress}/iot/${name}${isOn ? 'kaiqi' : 'guanbi'}.png`
