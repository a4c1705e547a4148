/*
 * Assembles the lint rules as one flat list, where a later entry that matches a file replaces the
 * options an earlier entry gave the same rule. The pieces above the export describe forbidden
 * imports by regular expression and forbidden code by syntax selector. Their order in the export
 * therefore matters, above all for the two entries that both set `no-restricted-syntax`.
 */
import vue from 'eslint-plugin-vue'
import { defineConfig } from 'eslint/config'
import tseslint from 'typescript-eslint'

/** Imports go down only: features, components, shell, runtime. */
const keepOut = (files, ...above) => ({
  files: [files],
  rules: { 'no-restricted-imports': ['error', { patterns: above }] },
})

/** By either way of writing an import. */
const fromTop = '^(@/|(\\.\\./)+)'
/**
 * Catches `@/features/orders/List.vue` and `../../features/orders/pages`, but lets
 * `@/features/orders/prices` pass, since it ends in neither form.
 */
const otherPages = {
  regex: `${fromTop}features/.+(\\.vue|/pages)$`,
  message: "Nobody imports another feature's pages.",
}
const components = { regex: `${fromTop}components/`, message: 'Components stand on the shell, not under it.' }
const farming = { regex: `${fromTop}(shell|features|components)/`, message: 'The runtime knows nothing of farming.' }

/** A condition is always true in TypeScript, so that `if (!isPaid)` would never hold. */
const conditionNames = {
  selector: `VariableDeclarator[id.name=/^(is|are|has|have|was|can)[A-Z]/] > CallExpression.init[callee.name=/^(and|or|eq|ne|gte?|lte?|inArray|notInArray|isNull|isNotNull)$/]`,
  message: 'A condition in SQL is named with "where", as in `wherePaid`.',
}
/** "abc" becomes a number that is none, and PostgreSQL stores it. */
const numbers = (selector) => ({
  selector,
  message: 'Read a number that came as a text by wholeNumber, amount or degrees: server/fields.ts has them.',
})
/**
 * Matches `Number(fields.count)`, where the member of `fields` is itself the argument;
 * `Number(count)` is left to the wider selector in `ownRows`.
 */
const ofFields = numbers(
  `CallExpression[callee.name=/^(Number|parseInt|parseFloat)$/] > MemberExpression.arguments[object.name='fields']`,
)
const conditions = {
  files: ['server/**/*.ts'],
  rules: { 'no-restricted-syntax': ['error', conditionNames, ofFields] },
}

/** In a file with handlers, db and its transactions by themselves only insert and lock. */
const reaches = 'select|selectDistinct|selectDistinctOn|update|delete|\\$count|execute'
/**
 * Comes after `conditions` and replaces its selectors for these files, so `conditionNames` and
 * `ofFields` must be repeated here. Tests are left out and keep only the two selectors from
 * `conditions`. `Number(price.toFixed(2))` and `mapWith(Number)` pass, while `map(Number)` is
 * reported in a file that calls a function whose name starts with "handle".
 */
const ownRows = {
  files: ['server/features/**/*.ts'],
  ignores: ['**/*.test.ts'],
  rules: {
    'no-restricted-syntax': [
      'error',
      conditionNames,
      ofFields,
      numbers(
        `Program:has(CallExpression[callee.name=/^handle/]) :matches(CallExpression[callee.name=/^(Number|parseInt|parseFloat)$/]:not([arguments.0.callee.property.name='toFixed']), CallExpression[callee.property.name!='mapWith'] > Identifier.arguments[name='Number'])`,
      ),
      {
        selector: `Program:has(CallExpression[callee.name=/^handle/]) CallExpression:matches([callee.object.name=/^(db|transaction|tx)$/], [callee.object.property.name='db'])[callee.property.name=/^(${reaches})$/]`,
        message: "Reach a user's rows by own(db, user, table), and everybody's by shared(db): server/own.ts has both.",
      },
    ],
  },
}

/**
 * An entry with nothing but `ignores` takes those paths out of linting altogether. The four
 * `keepOut` entries set the same rule, but their folders don't overlap, so none replaces another.
 */
export default defineConfig(
  { ignores: ['dist', 'data', 'walk', 'src/vant-components.d.ts'] },
  tseslint.configs.recommended,
  vue.configs['flat/recommended'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: tseslint.parser } },
    rules: {
      // Prettier lays the templates out.
      'vue/max-attributes-per-line': 'off',
      'vue/singleline-html-element-content-newline': 'off',
      'vue/multiline-html-element-content-newline': 'off',
      'vue/html-self-closing': 'off',
      'vue/html-indent': 'off',
      'vue/html-closing-bracket-newline': 'off',
      'vue/require-default-prop': 'off',
      'vue/multi-word-component-names': 'off',
      'vue/prop-name-casing': 'off',
    },
  },
  { rules: { 'no-undef': 'off' } },
  conditions,
  ownRows,
  keepOut('src/runtime/**', farming),
  keepOut('src/shell/**', components, otherPages),
  keepOut('src/components/**', otherPages),
  keepOut('src/features/**', otherPages),
)
