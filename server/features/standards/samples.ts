/*
 * Pairs operations of three modules with example fields, by way of sample. Fields known beforehand
 * are plain objects; those that need a generated id are functions of the database, which look it
 * up through the finders here. The finders build on the demo standard and the demo product's
 * stages, so these must be in the database before such a function is called.
 */
import { eq } from 'drizzle-orm'
import * as edited from '../../../src/features/standards/editing/operations'
import * as library from '../../../src/features/standards/library/operations'
import * as asked from '../../../src/features/standards/operations'
import type { Database } from '../../database'
import { sample } from '../../sample'
import { ownStandard } from './demo'
import { farmOperations, stages, standards } from './tables'

/** The demo farmer's strawberries, and the crop that they copy. */
const productid = 1000001
const crop = 64

/**
 * Finds the standard by name alone, whoever owns it. The "!" only quiets the type checker: without
 * a matching row, reading the id throws.
 */
async function findStandard(db: Database): Promise<number> {
  const [standard] = await db.select().from(standards).where(eq(standards.name, ownStandard))
  return standard!.id
}

/**
 * No order is asked for, so it isn't fixed which of the product's stages comes back when there are
 * several.
 */
async function findStage(db: Database): Promise<number> {
  const [stage] = await db.select().from(stages).where(eq(stages.productId, productid))
  return stage!.id
}

/**
 * Goes through findStandard first, so the operation belongs to the demo standard and not to
 * another one of the same product.
 */
async function findOperation(db: Database): Promise<number> {
  const whereTheirs = eq(farmOperations.standardId, await findStandard(db))
  const [operation] = await db.select().from(farmOperations).where(whereTheirs)
  return operation!.id
}

const header = { type: '绿色', typeid: 1, envirtype: '日光温室', envirtypeid: 1, productid }
/**
 * Days, position and bounds are texts, because stageHandlers.ts parses them itself. There the
 * plain field name carries the lower bound and the name with a 2 the upper one, so this asks for
 * 18 to 25. The const assertion keeps the literal types, such as 1 instead of number.
 */
const stage = { type: 1, productid, name: '育苗期', day: '60', sort: '0', kqwd: '18', kqwd2: '25' } as const
/**
 * Shared by the samples that add and update an operation. From day 3 to day 13 with a cycle of 5,
 * the work falls on days 3, 8 and 13.
 */
const work = {
  type: '农艺',
  opion: '滴灌',
  start: 3,
  end: 13,
  cycle: 5,
  hours: 1,
  thumb: '',
  machine: '滴灌系统',
  trp: '无',
  ask: '每亩 3 方水',
}

/**
 * Adding a stage sends "add" as lifeid, where updating sends the id of a stored one. The picture's
 * name is "0a" sixteen times, 32 characters between the slash and the extension.
 */
export const samples = [
  sample(asked.loadCropCatalogue, { uid: 1 }),
  sample(asked.loadCropCatalogueTwoLevel, { uid: 1 }),
  sample(asked.listPersonalCropsForPicker, {}),
  sample(asked.findPersonalCopyOfProduct, { productid: crop }),
  sample(asked.loadPersonalProductNameImage, { productid }),
  sample(asked.checkStandardNameTaken, { name: ownStandard, productid: crop, type: 0 }),
  sample(asked.copyCatalogueProduct, { productid: 29, standardname: ' ' }),
  sample(asked.listCloudStandards, { product_id: 29 }),
  sample(asked.findPersonalStandardsByCatalogueProduct, { ref_productid: crop }),
  sample(asked.getCloudStandardDetail, { sid: 1006 }),
  sample(asked.loadPersonalStandard, async (db) => ({ standardid: await findStandard(db) })),
  sample(asked.copyCloudStandard, { productid: 29, standardid: 1006, standardname: '' }),

  sample(edited.loadStageNameDictionary, {}),
  sample(edited.loadFarmOperationDictionary, {}),
  sample(edited.loadStandardOptionLists, {}),
  sample(edited.loadPersonalProduct, { productid }),
  sample(edited.saveStandardHeader, { ...header, name: '春季草莓' }),
  sample(edited.loadStage, async (db) => ({ lifeid: await findStage(db) })),
  sample(edited.addStage, { ...stage, lifeid: 'add' }),
  sample(edited.updateStage, async (db) => ({ ...stage, lifeid: await findStage(db) })),
  sample(edited.addFarmOperation, async (db) => ({
    ...work,
    productid,
    lifeid: await findStage(db),
    standardid: await findStandard(db),
  })),
  sample(edited.loadFarmOperation, async (db) => ({ rid: await findOperation(db), productid })),
  sample(edited.updateFarmOperation, async (db) => ({ ...work, rid: await findOperation(db), productid })),
  sample(edited.deleteFarmOperation, async (db) => ({ rid: await findOperation(db), productid })),

  sample(library.listPersonalProducts, { pageIndex: 0 }),
  sample(library.createPersonalProduct, {
    name: '红颜草莓',
    xname: 'Fragaria × ananassa',
    ke: '0',
    shu: '0',
    img: `/${'0a'.repeat(16)}.jpg`,
  }),
  sample(library.deletePersonalProduct, { productid, productidTwo: productid }),
  sample(library.listProductStages, { productid }),
  sample(library.deleteStage, async (db) => ({ lifeid: await findStage(db) })),
  sample(library.listPersonalStandards, { pageIndex: 0 }),
  sample(library.deletePersonalStandard, async (db) => ({ standardid: await findStandard(db), productid })),
]
