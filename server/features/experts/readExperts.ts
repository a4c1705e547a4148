/*
 * Lists all experts in the order of their ids, in the shape the app expects. The picture comes
 * from the expert's user account; since userId is required and refers to users, the inner join
 * drops no expert.
 */
import { asc, eq } from 'drizzle-orm'
import type { ExpertProfile } from '../../../src/features/experts/operations'
import type { Database } from '../../database'
import { shared } from '../../own'
import { users } from '../../tables'
import { experts } from './tables'

export async function readExperts(db: Database): Promise<ExpertProfile[]> {
  const found = await shared(db)
    .select()
    .from(experts)
    .innerJoin(users, eq(users.id, experts.userId))
    .orderBy(asc(experts.id))
  // The prefix also goes before the fallback, so an account without a picture gives
  // '/upload/denglu.png'.
  return found.map(({ experts: { id, name, specialty, crops, introduction, field }, users: { headPicture } }) => ({
    id: String(id),
    expertsname: name,
    expertspict: `/upload${headPicture ?? '/denglu.png'}`,
    expertstype: specialty,
    expertsproduct: crops,
    expertsinfo: introduction,
    expertsfield: field,
  }))
}
