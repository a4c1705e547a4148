/*
 * Holds the crops that can be grown, sorted into upper and lower classes, and writes them to the
 * database. A fill detaches the products, deletes the old classes, numbers and inserts the new
 * ones, and then hands over the crops of each lower class with their new class id. The order of
 * the catalogue decides the ids of classes, while crops have ids that don't depend on their place.
 */
import { isNotNull } from 'drizzle-orm'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import type { Database } from '../../database'
import { cropPicture, type Crop } from '../../pictures/crops'
import { keep } from '../../references'
import { cropClasses, products } from './tables'

/** Name, scientific name and days that the harvest keeps; then the id, which only the nine crops have from elsewhere. */
type Row = [name: Crop, scientificName: string, shelfLife: number, id?: number]

/**
 * Upper class, then lower class, then its crops. A crop without a fourth value must be among the
 * nine crops under exactly the same name. A new crop needs an id that no other row has.
 */
const catalogue: Record<string, Record<string, Row[]>> = {
  蔬菜: {
    茄果类: [
      ['番茄', 'Solanum lycopersicum L.', 10],
      ['辣椒', 'Capsicum annuum L.', 14],
      ['甜椒', 'Capsicum annuum var. grossum (L.) Sendtn.', 14, 201],
      ['茄子', 'Solanum melongena L.', 10, 202],
    ],
    瓜菜类: [
      ['黄瓜', 'Cucumis sativus L.', 10],
      ['西葫芦', 'Cucurbita pepo L.', 14, 203],
      ['丝瓜', 'Luffa aegyptiaca Mill.', 7, 204],
      ['苦瓜', 'Momordica charantia L.', 10, 205],
      ['冬瓜', 'Benincasa hispida (Thunb.) Cogn.', 90, 206],
      ['南瓜', 'Cucurbita moschata Duchesne', 90, 207],
    ],
    叶菜类: [
      ['生菜', 'Lactuca sativa L.', 7, 208],
      ['菠菜', 'Spinacia oleracea L.', 7, 209],
      ['大白菜', 'Brassica rapa var. glabra Regel', 60, 210],
      ['芹菜', 'Apium graveolens L.', 14, 258],
    ],
    花菜类: [
      ['西兰花', 'Brassica oleracea var. italica Plenck', 14, 211],
      ['花椰菜', 'Brassica oleracea var. botrytis L.', 21, 212],
    ],
    根茎类: [
      ['胡萝卜', 'Daucus carota var. sativa Hoffm.', 90, 213],
      ['白萝卜', 'Raphanus sativus L.', 60, 214],
      ['生姜', 'Zingiber officinale Roscoe', 180, 215],
    ],
    葱蒜类: [
      ['大蒜', 'Allium sativum L.', 180, 216],
      ['洋葱', 'Allium cepa L.', 150, 217],
      ['大葱', 'Allium fistulosum L.', 60, 256],
      ['韭菜', 'Allium tuberosum Rottler ex Spreng.', 3, 257],
    ],
    鲜豆类: [['豌豆', 'Pisum sativum L.', 7, 218]],
    食用菌: [
      ['香菇', 'Lentinula edodes (Berk.) Pegler', 10, 219],
      ['平菇', 'Pleurotus ostreatus (Jacq.) P. Kumm.', 7, 220],
    ],
  },
  水果: {
    浆果类: [
      ['葡萄', 'Vitis vinifera L.', 30],
      ['草莓', 'Fragaria × ananassa Duchesne', 5],
      ['蓝莓', 'Vaccinium corymbosum L.', 14, 221],
      ['猕猴桃', 'Actinidia chinensis Planch.', 90, 222],
      ['柿子', 'Diospyros kaki Thunb.', 60, 223],
    ],
    仁果类: [
      ['梨', 'Pyrus bretschneideri Rehder', 120],
      ['苹果', 'Malus domestica Borkh.', 180],
    ],
    核果类: [
      ['樱桃', 'Prunus avium (L.) L.', 14],
      ['桃', 'Prunus persica (L.) Batsch', 14, 224],
      ['杏', 'Prunus armeniaca L.', 10, 225],
      ['李子', 'Prunus salicina Lindl.', 21, 226],
      ['枣', 'Ziziphus jujuba Mill.', 30, 227],
    ],
    瓜果类: [
      ['西瓜', 'Citrullus lanatus (Thunb.) Matsum. & Nakai', 15],
      ['甜瓜', 'Cucumis melo L.', 14, 228],
    ],
    柑橘类: [
      ['柑橘', 'Citrus reticulata Blanco', 60, 229],
      ['柠檬', 'Citrus × limon (L.) Osbeck', 60, 230],
    ],
    热带水果: [
      ['火龙果', 'Selenicereus undatus (Haw.) D.R. Hunt', 14, 231],
      ['香蕉', 'Musa acuminata Colla', 14, 232],
      ['菠萝', 'Ananas comosus (L.) Merr.', 14, 233],
      ['芒果', 'Mangifera indica L.', 14, 234],
      ['椰子', 'Cocos nucifera L.', 60, 235],
    ],
    坚果类: [['板栗', 'Castanea mollissima Blume', 90, 236]],
  },
  粮油: {
    谷物: [
      ['小麦', 'Triticum aestivum L.', 730, 237],
      ['玉米', 'Zea mays L.', 365, 238],
      ['水稻', 'Oryza sativa L.', 365, 239],
      ['谷子', 'Setaria italica (L.) P. Beauv.', 730, 240],
      ['高粱', 'Sorghum bicolor (L.) Moench', 365, 241],
    ],
    豆类: [
      ['大豆', 'Glycine max (L.) Merr.', 365, 242],
      ['绿豆', 'Vigna radiata (L.) R. Wilczek', 365, 243],
      ['红豆', 'Vigna angularis (Willd.) Ohwi & H. Ohashi', 365, 244],
    ],
    薯类: [
      ['马铃薯', 'Solanum tuberosum L.', 150, 245],
      ['红薯', 'Ipomoea batatas (L.) Lam.', 150, 246],
    ],
    油料: [
      ['花生', 'Arachis hypogaea L.', 240, 247],
      ['油菜籽', 'Brassica napus L.', 365, 248],
      ['向日葵', 'Helianthus annuus L.', 240, 249],
    ],
  },
  花草茶: {
    花卉: [
      ['玫瑰', 'Rosa rugosa Thunb.', 7, 250],
      ['菊花', 'Chrysanthemum × morifolium Ramat.', 14, 251],
      ['郁金香', 'Tulipa gesneriana L.', 7, 252],
      ['荷花', 'Nelumbo nucifera Gaertn.', 3, 253],
    ],
    茶叶: [['茶叶', 'Camellia sinensis (L.) Kuntze', 540, 254]],
    牧草: [['苜蓿', 'Medicago sativa L.', 365, 255]],
  },
}

/** The upper class of a crop. */
export const upperClassOf = (name: string) =>
  Object.keys(catalogue).find((upper) =>
    Object.values(catalogue[upper]!).some((rows) => rows.some(([crop]) => crop === name)),
  )

/**
 * 甜椒 brings its own 201; 番茄 has none, so its id is looked up by name. A row with neither would
 * throw here and stop the fill.
 */
const idOf = ([name, , , id]: Row) => id ?? nineCrops.find((crop) => crop.name === name)!.id

/** Everything that can be grown, so that users find their crop. One that is taken out stays with those who grow it. */
export async function fillCatalogue(db: Database) {
  // Has to come before the delete, so that no product still points to a class that goes. A crop no
  // longer in the catalogue keeps its row and stays without a class.
  await db.update(products).set({ classId: null }).where(isNotNull(products.classId))
  await db.delete(cropClasses)
  // Counts through upper and lower classes alike: 蔬菜 is 9001, its eight lower classes are 9002 to
  // 9009, and 水果 is 9010. A class put in between shifts all ids after it.
  let classId = 9001
  for (const [upper, classes] of Object.entries(catalogue)) {
    const parentId = classId++
    // The upper class is stored before its lower ones, which name it as their parent.
    await db.insert(cropClasses).values({ id: parentId, name: upper })
    for (const [lower, rows] of Object.entries(classes)) {
      const id = classId++
      await db.insert(cropClasses).values({ id, parentId, name: lower })
      const crops = rows.map((row) => {
        const [name, scientificName, shelfLife] = row
        return { id: idOf(row), classId: id, name, scientificName, shelfLife, picture: cropPicture(name) }
      })
      // The rows carry the class id just given out, which ties the crops to a class again after
      // the detaching above. Crops are told apart by id, so a changed id would make a different
      // crop of it.
      await keep(db, products, [products.id], crops)
    }
  }
}
