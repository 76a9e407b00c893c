/** A browser runs worklets like any other function: what tells a phone's second engine about them would only make it wait. */
const forBrowser = ['react-native-worklets/plugin', { omitNativeOnlyData: true, disableSourceMaps: true }]

module.exports = (api) => {
  const isBrowser = api.caller((caller) => caller?.platform === 'web')
  return {
    presets: [['babel-preset-expo', isBrowser ? { worklets: false } : {}]],
    plugins: isBrowser ? [forBrowser] : [],
  }
}
