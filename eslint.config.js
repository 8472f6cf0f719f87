import antfu from '@antfu/eslint-config'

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
})
