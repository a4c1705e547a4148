import type { Route } from './route'

interface Login {
  /** The page on which a guest becomes a user. */
  route: Route
  /** Who holds the phone: the signed-in user's id, or null for a guest. */
  user: () => string | null
}

let login: Login | undefined

export const registerLogin = (registered: Login) => (login = registered)
export const currentUser = () => login?.user() ?? null
export const loginRoute = () => login?.route
