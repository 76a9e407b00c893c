import { useEffect, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { openingPage } from '../platform/openingPage'
import { BusyWheel } from '../ui/BusyWheel'
import { theme } from '../ui/theme'

/** A screen that is there sooner shows no wheel before it. */
const PATIENCE = 300

/** Stands where a screen will be while its code is loaded. */
export function ScreenLoading() {
  const [isOverdue, setOverdue] = useState(false)
  useLayoutEffect(() => openingPage.hold(), [])
  useEffect(() => {
    const timer = setTimeout(() => setOverdue(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [])
  return <View style={styles.fill}>{isOverdue && <BusyWheel />}</View>
}

const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.surface },
})
