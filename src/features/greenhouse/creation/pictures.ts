/** What a greenhouse shows whose owner chose no picture: names in the cloud picture store. */
export const defaultPictures = { greenhouse: 'greenhouse/new.png', olderForm: 'greenhouse/new-inside.png' }
