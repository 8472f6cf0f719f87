import antfu from '@antfu/eslint-config'
import compat from 'eslint-plugin-compat'

// Whoever stands higher may use what stands below, never the other way round.
const ROOMS = ['pages', 'panels', 'features', 'kit', 'app', 'store', 'shell', 'platform', 'records']
const FEATURES = ['joint', 'manager', 'payout', 'selling', 'works', 'services', 'community', 'projects', 'films', 'orders', 'shops', 'checkout', 'goods', 'wallet', 'places', 'people', 'sharing']

function lookDownOnly(folder, rooms) {
  return rooms.slice(1).map((room, index) => ({
    files: [`${folder}${room}/**`],
    rules: {
      'no-restricted-imports': ['error', {
        patterns: [{
          group: [...folder === 'src/' ? [] : ['@/pages/**', '@/panels/**'], ...rooms.slice(0, index + 1).map(above => `@/${folder.slice(4)}${above}/**`)],
          message: 'This stands higher in the house: see the table in the README.',
        }],
      }],
    },
  }))
}

export default antfu({
  vue: true,
  typescript: true,
  // Documents are prose; code inside them is for reading.
  markdown: false,
  ignores: ['types', 'public', '.cache'],
}, {
  rules: {
    // A failed request rejects with the server's code, a dialog with its answer: callers read them.
    'prefer-promise-reject-errors': 'off',
    'no-console': ['error', { allow: ['warn', 'error', 'info'] }],
  },
}, {
  files: ['**/*.vue'],
  rules: {
    'vue/no-restricted-syntax': ['error', {
      selector: 'VAttribute[directive=true][key.name.name="model"] > VExpressionContainer > TSNonNullExpression > Identifier',
      message: 'A build can\'t assign to this. Where only its fields change, :model-value does.',
    }],
    'no-restricted-syntax': ['error', {
      selector: 'ImportDeclaration[source.value=/\\.vue$/] > ImportDefaultSpecifier[local.name=/^[a-z]/]',
      message: 'Components have a capital letter.',
    }],
  },
}, {
  // What the oldest phones lack: see the browserslist in package.json.
  files: ['src/**'],
  ignores: ['**/*.test.ts'],
  plugins: { compat },
  rules: { 'compat/compat': 'error' },
}, ...lookDownOnly('src/', ROOMS), ...lookDownOnly('src/features/', FEATURES))
