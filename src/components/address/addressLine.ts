import { regionText, type Region } from '@/components/choose/region'

/** An address in one line. Its region is JSON, or a plain text in older ones. */
export function addressLine(region: string, street: string): string {
  try {
    return `${regionText(JSON.parse(region) as Region)} ${street}`
  } catch {
    return `${region} ${street}`
  }
}
