import { eq } from 'drizzle-orm'
import type { ControllerRegistration } from '../../../src/features/greenhouse/binding/operations'
import type { Database } from '../../database'
import { askOutside } from '../../outsideServices'
import { controllers } from './tables'

/** What the registration service knows of a controller; nothing when there is none with this code. */
export async function registrationOf(db: Database, code: string): Promise<ControllerRegistration | undefined> {
  const known = await askOutside<ControllerRegistration | null>('registration', {
    path: `/api/wlw/json/${encodeURIComponent(code)}.json`,
    fields: () => ({}),
    mayNotKnow: true,
  })
  // The app sends this record back to bind the controller, so the code has to be in it.
  if (known !== undefined) return known ? { ...known, did: code } : undefined
  const [controller] = await db.select().from(controllers).where(eq(controllers.code, code))
  return controller && { did: code, model: '稷岚青庐一体化设备', relays: 9 }
}
