import { useEffect } from 'react'
import { useAppDispatch, useAppState } from '../state/appStateStore'
import { snackbarActions } from '../state/messages/snackbarActions'
import { Layer } from '../ui/Layer'
import { MessagePlace } from '../ui/MessagePlace'
import { SnackBar } from '../ui/SnackBar'

/** Good news goes by itself; what went wrong stays until somebody has read it. */
const SUCCESS_TIME = 5000

/** The app state's message, over whichever screen is in sight: a session ends on any of them. */
export function StateMessage() {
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
      <MessagePlace>
        <SnackBar message={message} handleClose={() => void dispatch(snackbarActions.closeSnackBar())} />
      </MessagePlace>
    </Layer>
  )
}
