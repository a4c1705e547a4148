import { openOverlay } from '../feedback/overlay'
import { PhoneFailure } from './failure'
import type { Position } from './operations'

export type { Position }

export interface Place extends Position {
  address: string
}

/** Where the phone is. */
export function currentPosition(): Promise<Position> {
  return new Promise((resolve, reject) => {
    if (!navigator.geolocation) return reject(new PhoneFailure('这个浏览器不支持定位'))
    navigator.geolocation.getCurrentPosition(
      ({ coords: { longitude, latitude } }) => resolve({ longitude, latitude }),
      ({ code, PERMISSION_DENIED }) =>
        reject(
          new PhoneFailure(code === PERMISSION_DENIED ? '没有定位权限，请在手机设置中允许' : '定位失败，请稍后重试'),
        ),
      { timeout: 10_000, maximumAge: 60_000 },
    )
  })
}

/**
 * Lets the user name a place, beginning with the present one or with where they stand; gives nothing when they close
 * the chooser.
 */
export const choosePlace = (present?: Partial<Place>): Promise<Place | undefined> =>
  openOverlay(() => import('./PlaceSheet.vue'), { present })
