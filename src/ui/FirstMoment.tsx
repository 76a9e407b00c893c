import { StyleSheet, View } from 'react-native'
import { useTimeToLook } from './useTimeToLook'

/** As long as a sheet takes to rise, and a double tap at most a little longer. */
const MILLISECONDS = 400

/**
 * Lies over what has just come up: the second tap of the press that brought it would choose there unseen. Give it the
 * name of the step as key.
 */
export const FirstMoment = () => !useTimeToLook('open', MILLISECONDS) && <View aria-hidden style={StyleSheet.absoluteFill} onStartShouldSetResponder={() => true} />
