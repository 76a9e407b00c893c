import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { snackbarActions } from '../state/snackbarActions'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { Layer } from '../ui/Layer'
import { SnackBar } from '../ui/SnackBar'
import { theme } from '../ui/theme'

/** Good news goes by itself; what went wrong stays until somebody has read it. */
const SUCCESS_TIME = 5000

/** The app state's message, over whichever screen is in sight: a session ends on any of them. */
export function StateMessage() {
  const { bottom } = useSafeAreaInsets()
  const dispatch = useAppDispatch()
  const message = useAppState((state) => state.snackBar.message)

  useEffect(() => {
    if (message?.type !== 'success') return
    const timer = setTimeout(() => dispatch(snackbarActions.closeSnackBar()), SUCCESS_TIME)
    return () => clearTimeout(timer)
  }, [dispatch, message])

  if (!message?.displayText) return null
  return (
    <Layer kind="toast">
      <View style={[styles.place, { bottom: bottom + theme.spacing.sm }]}>
        <SnackBar message={message} handleClose={() => void dispatch(snackbarActions.closeSnackBar())} />
      </View>
    </Layer>
  )
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: theme.spacing.sm, right: theme.spacing.sm, alignItems: 'center', pointerEvents: 'box-none' },
})
