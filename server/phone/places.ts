import { describePosition, findAddress } from '../../src/runtime/phone/operations'
import { answer, degrees } from '../answer'
import { findRegion, regionAt } from './regions'

export const placeAnswers = [
  answer(describePosition, ({ fields }) => {
    const [longitude, latitude] = [degrees(fields.longitude), degrees(fields.latitude)]
    const region = longitude !== null && latitude !== null ? regionAt({ longitude, latitude }) : undefined
    if (!region) return ''
    const { province, city } = region
    return { region: province === city ? city : province + city }
  }),

  answer(findAddress, ({ fields }) => {
    const region = findRegion(fields.address)
    return region ? { longitude: region.longitude, latitude: region.latitude } : ''
  }),
]
