import type { View } from 'react-native'

/** The whole field, with its name and what is wrong with it. */
export const bringIntoSight = (place: View | null) => (place as unknown as HTMLElement | null)?.scrollIntoView({ block: 'center' })
