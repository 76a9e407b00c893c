import type { View } from 'react-native'

/** Phones and tablets read a list by the places of its rows. */
export function keepRowOrder(_row: View | null | undefined, _index: number): void {}
