import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Whoever has opened a part of the screen by keyboard goes on in there; `changes`: so does whoever was in it before. Devices do without. */
export function leadKeysInto(_part: RefObject<View | null>, _changes?: 'changes'): void {}
