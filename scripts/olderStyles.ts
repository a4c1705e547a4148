/*
 * Rewrites declarations so that older browsers understand them. Block, inline and inset shorthands
 * give way to one declaration per side; elsewhere an older form goes in front of the modern one,
 * which wins where it is known because it comes later.
 */
import type { Plugin } from 'postcss'

const sides: Record<string, string[]> = {
  inset: ['top', 'right', 'bottom', 'left'],
  'inset-block': ['top', 'bottom'],
  'inset-inline': ['left', 'right'],
  'margin-block': ['margin-top', 'margin-bottom'],
  'margin-inline': ['margin-left', 'margin-right'],
  'padding-block': ['padding-top', 'padding-bottom'],
  'padding-inline': ['padding-left', 'padding-right'],
}

/** Says in words of Chrome 80 and iOS 15 what the build doesn't translate for them by itself. */
export const olderStyles: Plugin = {
  postcssPlugin: 'older-styles',
  Declaration(declaration, { list }) {
    const { prop, value } = declaration
    if (sides[prop]) {
      // Values left out are filled in as CSS does it: `inset: 1px 2px` gives top and bottom 1px,
      // right and left 2px.
      const [first = '', second = first, third = first, fourth = second] = list.space(value)
      const values = [first, second, third, fourth]
      sides[prop].forEach((side, index) => declaration.cloneBefore({ prop: side, value: values[index] }))
      declaration.remove()
    }
    // The lookbehind keeps `flex-start` from becoming `flex-flex-start`.
    if (/^(align|justify|place)-/.test(prop)) declaration.value = value.replace(/(?<![\w-])(start|end)\b/g, 'flex-$1')
    if (value === 'anywhere') declaration.cloneBefore({ value: 'break-word' })
    // runtime/older/layout.ts reads it.
    if (prop === 'aspect-ratio') declaration.cloneBefore({ prop: '--aspect-ratio' })
    const before = declaration.prev()
    const hasFallback = before?.type === 'decl' && before.prop === prop
    if (/\ddvh\b/.test(value) && !hasFallback) declaration.cloneBefore({ value: value.replace(/dvh\b/g, 'vh') })
  },
}
