/** How many pieces a film has, and how long each of them lasts. */
export const pieces = 4
export const pieceSeconds = 4
