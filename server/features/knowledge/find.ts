import { and, asc, eq, sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { products } from '../standards/tables'
import { knowledgeEntries } from './tables'

/** The text that a search compares with the query: 番茄早疫病 叶片轮纹斑. */
const aboutEntry = sql`${products.name} || ${knowledgeEntries.name} || ' ' || ${knowledgeEntries.brief}`

/** Diseases in the results of a search for everything. */
export const findDiseases = ({ db, matches, order, most, after }: Search) =>
  db
    .select({
      plant_name: products.name,
      name: knowledgeEntries.name,
      symptom: sql<string>`${knowledgeEntries.symptom} || '防治办法：' || ${knowledgeEntries.control}`,
    })
    .from(knowledgeEntries)
    .innerJoin(products, eq(products.id, knowledgeEntries.productId))
    .where(and(eq(knowledgeEntries.kind, 'disease'), matches(aboutEntry, sql`${products.name}`)))
    .orderBy(...order(aboutEntry, asc(knowledgeEntries.id)))
    .limit(most)
    .offset(after)
