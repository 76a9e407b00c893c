import { watchedValue } from './watchedValue'

export interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'default' | 'cancel' | 'destructive'
}

interface AlertOptions {
  cancelable?: boolean
  /** Says nothing about the member, and stays when the session ends. */
  isForAll?: boolean
  /** The member has left without an answer. */
  onMemberLeft?: () => void
}

export interface AlertRequest extends AlertOptions {
  id: number
  title: string
  message?: string
  /** Without any, one button closes the dialog. */
  buttons: AlertButton[]
}

const queue = watchedValue<readonly AlertRequest[]>([])
let lastId = 0

/**
 * Asks the application's alert host to show a dialog; dialogs wait for one another.
 * One without buttons is closed by the host's own.
 * The platform's own alert does nothing in a browser, so all platforms use this one.
 */
export function showAlert(title: string, message?: string, buttons: AlertButton[] = [], options?: AlertOptions): void {
  lastId += 1
  queue.replace([...queue.read(), { id: lastId, title, message, buttons, ...options }])
}

/** What the alert host draws. */
export const alertQueue = {
  read: queue.read,
  subscribe: queue.subscribe,
  close: (id: number) => queue.replace(queue.read().filter((alert) => alert.id !== id)),
  /** What one member was told or asked is not the next one's to read or to answer. */
  forgetMember() {
    const alerts = queue.read()
    queue.replace(alerts.filter(({ isForAll }) => isForAll))
    for (const { isForAll, onMemberLeft } of alerts) if (!isForAll) onMemberLeft?.()
  },
}
