import { StyleSheet } from 'react-native'
import { theme } from '../../../ui/theme'

const { colors, radii } = theme

/** Places in the dock, the same for whoever may bid and whoever has to sign in first. */
export const dockStyles = StyleSheet.create({
  controls: { paddingTop: 12, paddingBottom: 8 },
  steps: { flexDirection: 'row', alignItems: 'center', height: 52, padding: 4, borderRadius: radii.control, backgroundColor: colors.sunken },
  amount: { flex: 1, fontVariant: ['tabular-nums'] },
  press: { flexDirection: 'row', gap: 12, marginTop: 14 },
  button: { height: 68, paddingHorizontal: 8, alignItems: 'center', justifyContent: 'center', borderRadius: radii.control, backgroundColor: colors.sunken },
  side: { width: 104, gap: 2 },
  narrowSide: { width: 84, paddingHorizontal: 4 },
  main: { flex: 1 },
  said: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 32 },
  saidText: { lineHeight: 16 },
})
