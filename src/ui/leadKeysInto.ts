import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Whoever has opened a part of the screen by keyboard goes on in there. Devices do without. */
export function leadKeysInto(_part: RefObject<View | null>): void {}
