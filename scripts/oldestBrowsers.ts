/** The app works in these and all newer ones: their users rarely get another. */
export const oldestBrowsers = ['chrome80', 'ios15']
