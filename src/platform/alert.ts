import { watchedValue } from './watchedValue'

export interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export interface AlertRequest {
  id: number
  title: string
  message?: string
  /** Without any, one button closes the dialog. */
  buttons: AlertButton[]
  cancelable: boolean
}

const queue = watchedValue<readonly AlertRequest[]>([])
let lastId = 0

/**
 * Asks the application's alert host to show a dialog; dialogs wait for one another.
 * One without buttons is closed by the host's own.
 * The platform's own alert does nothing in a browser, so all platforms use this one.
 */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [], options?: { cancelable?: boolean }): void {
  lastId += 1
  queue.replace([...queue.read(), { id: lastId, title, message, buttons, cancelable: options?.cancelable ?? false }])
}

/** What the alert host draws. */
export const alertQueue = {
  read: queue.read,
  subscribe: queue.subscribe,
  close: (id: number) => queue.replace(queue.read().filter((alert) => alert.id !== id)),
}
