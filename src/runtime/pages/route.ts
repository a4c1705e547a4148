/** The app that runs here fills this in with the routes that it has, so that a link to any other fails the check. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- src/routes.ts adds to it
export interface App {}

export type Route = App extends { route: infer Known extends string } ? Known : string

/** Where a link in the code may lead. Its query goes along beside it. */
export type Link = `/${Route}`

/** Takes a link that the servers or a scanned code gave; where it leads nowhere, the user learns it on opening. */
export const linkFrom = (text: string) => text as Link
