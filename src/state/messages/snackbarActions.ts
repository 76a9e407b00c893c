import { ACTION_TYPES } from '../actionTypes'
import type { SnackbarMessage } from '../appState'

const show = (message: SnackbarMessage) => ({ type: ACTION_TYPES.SHOW_SNACKBAR, response: message })

/** One message at a time: a new one replaces the one shown. Texts come translated. */
export const snackbarActions = {
  showError: (displayText?: string) => show({ type: 'error', displayText }),
  showSuccess: (displayText?: string) => show({ type: 'success', displayText }),
  showWarning: (displayText?: string) => show({ type: 'warning', displayText }),
  showGeneralMessage: (displayText?: string) => show({ type: 'message', displayText }),
  closeSnackBar: () => ({ type: ACTION_TYPES.HIDE_SNACKBAR }),
}
