export interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

export interface AlertRequest {
  id: number
  title: string
  message?: string
  buttons: AlertButton[]
  cancelable: boolean
}

let queue: readonly AlertRequest[] = []
let lastId = 0
const listeners = new Set<() => void>()

function replaceQueue(next: readonly AlertRequest[]) {
  queue = next
  for (const listener of listeners) listener()
}

/**
 * Asks the application's alert host to show a dialog; dialogs wait for one another.
 * The platform's own alert does nothing in a browser, so all platforms use this one.
 */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [{ text: 'OK' }], options?: { cancelable?: boolean }): void {
  lastId += 1
  replaceQueue([...queue, { id: lastId, title, message, buttons, cancelable: options?.cancelable ?? false }])
}

/** What the alert host reads; fits `useSyncExternalStore`. */
export const alertQueue = {
  read: () => queue,
  subscribe(listener: () => void) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
  close(id: number) {
    replaceQueue(queue.filter((alert) => alert.id !== id))
  },
}
