/** Whether a planting may begin on a day. A season reads "7月25日到8月20日", or names several; without one, any day will do. */
export function isInSeason(season: string, date: string): boolean {
  const day = Number(date.slice(5, 7)) * 100 + Number(date.slice(8, 10))
  const spans = [...season.matchAll(/(\d+)月(\d+)日到(\d+)月(\d+)日/g)].map((span) => span.slice(1).map(Number))
  return (
    !spans.length ||
    spans.some(([month, first, lastMonth, last]) => {
      const [from, to] = [month! * 100 + first!, lastMonth! * 100 + last!]
      // Winter's seasons go over the end of the year.
      return from <= to ? from <= day && day <= to : from <= day || day <= to
    })
  )
}
