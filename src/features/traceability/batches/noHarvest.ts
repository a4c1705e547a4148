/** What growers and buyers read in place of the production date of a batch that ended before any picking. */
export const noHarvest = '尚未登记采收'
