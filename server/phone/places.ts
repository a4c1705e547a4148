import { describePosition, findAddress } from '../../src/runtime/phone/operations'
import { answer } from '../answer'
import { findRegion, regionAt } from './regions'

export const placeAnswers = [
  answer(describePosition, ({ fields }) => {
    const region = regionAt({ longitude: Number(fields.longitude), latitude: Number(fields.latitude) })
    if (!region) return ''
    const { province, city } = region
    return { region: province === city ? city : province + city }
  }),

  answer(findAddress, ({ fields }) => {
    const region = findRegion(fields.address)
    return region ? { longitude: region.longitude, latitude: region.latitude } : ''
  }),
]
