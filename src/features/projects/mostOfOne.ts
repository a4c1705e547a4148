/** How many mu of a project one grower can take, so that it isn't gone with a single request: more than one farm plants. */
export const mostOfOne = 100
