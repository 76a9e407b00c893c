/**
 * Types an imported geojson file as the number of an asset.
 */
declare module '*.geojson' {
  const asset: number
  export default asset
}
