/**
 * Whether the servers have a newer app by now. The files of this one are gone then, so a phone that kept it open for
 * days couldn't load another page.
 */
export const isOutdated = async () =>
  import.meta.env.PROD &&
  fetch(import.meta.url, { method: 'HEAD', cache: 'no-store' }).then(
    ({ status }) => status === 404,
    () => false,
  )
