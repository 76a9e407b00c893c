const { transformSync: compile } = require('@babel/core')
const { default: createCacheKey } = require('@jest/create-cache-key-function')
const { transformSync: convert } = require('esbuild')

/** What the quick compiler does not know, with a sign that a file has it; Babel takes twenty times as long. */
const DIALECTS = [
  {
    // Some libraries use its types without saying so: no other language has `: ?string`.
    sign: /@(no)?flow\b|(:|=>) \?\w/,
    plugins: [
      ['babel-plugin-syntax-hermes-parser', { parseLangTypes: 'flow', reactRuntimeTarget: '19' }],
      'babel-plugin-transform-flow-enums',
      '@babel/plugin-transform-flow-strip-types',
    ],
  },
  {
    // Functions that run beside the application's own thread: marked, or handed to one of these.
    sign: /['"]worklet['"]|\buse(Animated|Derived|Frame)\w+\(|\b(run|schedule)On\w+\(|\bwith(Timing|Spring|Decay|Repeat)\(|\bGesture\.\w+\(/,
    plugins: ['react-native-worklets/plugin'],
  },
]
const COMPILERS = ['esbuild', 'react-native-worklets'].map((name) => require.resolve(`${name}/package.json`))
const IS_MODULE = /^\s*(import|export)\b|\bimport\(/m

/** Compiles the application and its libraries, each file by itself. */
exports.createTransformer = ({ platform }) => ({
  getCacheKey: createCacheKey([__filename, ...COMPILERS], [platform]),
  process(text, filename) {
    const isLibrary = filename.includes('/node_modules/')
    const isTyped = /\.tsx?$/.test(filename)
    const plugins = DIALECTS.flatMap(({ sign, plugins }) => (sign.test(text) ? plugins : []))
    if (!plugins.length && !isTyped && !IS_MODULE.test(text)) return { code: text }
    const parserOpts = { plugins: isTyped ? ['typescript', ...(filename.endsWith('x') ? ['jsx'] : [])] : ['jsx'] }
    const plain = plugins.length ? compile(text, { filename, plugins, parserOpts, configFile: false, babelrc: false, compact: false }).code : text
    return convert(plain, {
      sourcefile: filename,
      loader: filename.endsWith('.ts') ? 'ts' : 'tsx',
      format: 'cjs',
      jsx: 'automatic',
      target: 'node20',
      supported: { 'dynamic-import': false },
      define: { 'process.env.EXPO_OS': JSON.stringify(platform) },
      sourcemap: isLibrary ? false : 'inline',
    })
  },
})
