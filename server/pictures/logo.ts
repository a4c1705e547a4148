import { ground, svg, tints, type Drawing } from './drawings'

/** A seedling that grows out of a cloud. */
export const mark =
  '<path fill="#fff" d="M132 384a68 68 0 0 1-4-136 92 92 0 0 1 150-46 84 84 0 0 1 122 66 59 59 0 0 1-10 116z"/>' +
  '<path fill="none" stroke="#12a48a" stroke-width="20" stroke-linecap="round" d="M256 344V214"/>' +
  '<path fill="#ffe27a" d="M256 226c-4-62-48-98-122-96 2 66 52 102 122 96z"/>' +
  '<path fill="#c9f26b" d="M256 226c0-76 52-124 138-122 0 82-58 128-138 122z"/>'

/** The product's sign, as it stands on a home screen and over the login forms. */
export const logo: Drawing = () =>
  svg(512, 512, ground(tints.teal), '<rect width="512" height="512" rx="116" fill="url(#ground)"/>', mark)
