import { NodeTypes, type NodeTransform } from '@vue/compiler-core'

/** Lets every picture wait until it comes into view, and until the page itself stands. */
export const lazyPictures: NodeTransform = (node) => {
  if (node.type !== NodeTypes.ELEMENT || node.tag !== 'img') return
  const { loc } = node
  const value = { type: NodeTypes.TEXT as const, content: 'lazy', loc }
  node.props.unshift({ type: NodeTypes.ATTRIBUTE, name: 'loading', nameLoc: loc, value, loc })
}
