import { ground, svg, tints, type Drawing } from './drawings'

/** A seedling that grows out of a cloud. */
const mark =
  '<path fill="#fff" d="M148 418a66 66 0 0 1-2-132c14-42 64-62 104-38 44-22 98 2 110 50a60 60 0 0 1 0 120z"/>' +
  '<path fill="#fff" d="M245 204h22v60h-22z"/>' +
  '<path fill="#d6f77c" d="M260 222c-10-62-56-98-134-94 6 64 56 102 134 94z"/>' +
  '<path fill="#fff07a" d="M248 206c0-78 54-126 146-122 0 84-60 130-146 122z"/>'

/** The product's sign, as it stands over the login forms. */
export const logo: Drawing = () =>
  svg(512, 512, ground(tints.teal), '<rect width="512" height="512" rx="116" fill="url(#ground)"/>', mark)
