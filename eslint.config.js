/*
 * Sets up linting for the whole project and enforces the order of its folders. `restrictImports`
 * turns an ordered list into one rule block per folder, once for the layers of src and once for
 * the features inside their own layer. Those blocks come last because, in a flat config, later
 * settings of the same rule replace earlier ones.
 */
import antfu from '@antfu/eslint-config'
import compat from 'eslint-plugin-compat'

// A folder may import only from folders after it in the list.
const LAYERS = ['pages', 'panels', 'features', 'kit', 'app', 'store', 'shell', 'platform', 'records']
/**
 * Ordered like the layers: a feature may import from those after it, so a new name's position
 * decides what it can use.
 */
const FEATURES = ['joint', 'manager', 'payout', 'selling', 'works', 'services', 'community', 'projects', 'films', 'orders', 'shops', 'checkout', 'goods', 'wallet', 'places', 'people', 'sharing']

function restrictImports(folder, layers) {
  // The first folder needs no block, as nothing stands above it. `slice(1)` shifts the index, so
  // `panels` has index 0 and `slice(0, 1)` forbids `pages`; `features` has index 1 and gets both.
  // A feature's files match the blocks of both lists and the later options replace the earlier
  // ones, so pages and panels are repeated for them.
  return layers.slice(1).map((layer, index) => ({
    files: [`${folder}${layer}/**`],
    rules: {
      'no-restricted-imports': ['error', {
        patterns: [{
          group: [...folder === 'src/' ? [] : ['@/pages/**', '@/panels/**'], ...layers.slice(0, index + 1).map(above => `@/${folder.slice(4)}${above}/**`)],
          message: 'This folder must not import from a higher one. See the table of folders in CONTRIBUTING.md.',
        }],
      }],
    },
  }))
}

export default antfu({
  vue: true,
  typescript: true,
  markdown: false,
  ignores: ['types', 'public', '.cache'],
}, {
  rules: {
    // Requests reject with the server's code, and dialogs with the user's answer.
    'prefer-promise-reject-errors': 'off',
    'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
  },
}, {
  files: ['**/*.vue'],
  rules: {
    'vue/no-restricted-syntax': ['error', {
      selector: 'VAttribute[directive=true][key.name.name="model"] > VExpressionContainer > TSNonNullExpression > Identifier',
      message: 'v-model can\'t assign to an expression with "!" in a build. Use :model-value if only its fields change.',
    }],
    'no-restricted-syntax': ['error', {
      selector: 'ImportDeclaration[source.value=/\\.vue$/] > ImportDefaultSpecifier[local.name=/^[a-z]/]',
      message: 'The name of an imported component begins with a capital letter.',
    }],
  },
}, {
  // Reports features that the oldest browsers of the browserslist in package.json don't have.
  files: ['src/**'],
  ignores: ['**/*.test.ts'],
  plugins: { compat },
  rules: { 'compat/compat': 'error' },
}, ...restrictImports('src/', LAYERS), ...restrictImports('src/features/', FEATURES))
