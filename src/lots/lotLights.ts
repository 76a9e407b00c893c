/** The condition lights of a lot, in the order in which they always stand. */
const lights = [
  { name: 'green', outer: '#6D892C', inner: '#92B342' },
  { name: 'red', outer: '#AD2A2B', inner: '#FF4040' },
  { name: 'yellow', outer: '#CEB71B', inner: '#EDD847' },
  { name: 'blue', outer: '#2968A1', inner: '#2676F1' },
] as const

/** The lights among the names that a lot carries; unknown names are passed over. */
export function lotLights(names: readonly string[]) {
  const carried = names.map((name) => name.toLowerCase())
  return lights.filter((light) => carried.includes(light.name))
}
