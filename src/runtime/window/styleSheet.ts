/** The launch screen stands before the app's style sheet has come, which a page couldn't do without. */
export async function styleSheetArrived() {
  const sheet = document.querySelector<HTMLLinkElement>('link[rel=stylesheet]')
  if (!sheet || sheet.sheet) return
  await new Promise((arrived) => {
    sheet.onload = arrived
    sheet.onerror = arrived
  })
}
