/*
 * Carries the application's web sockets over real ones and reports what happens to them as events
 * with the caller's number. The map of open sockets also decides who is still heard: a socket that
 * has left it falls silent.
 */
import { WebSocket } from 'ws'

/** What both platforms put below `WebSocket`. */
export class Sockets {
  private open = new Map<number, WebSocket>()

  constructor(private emit: (event: string, facts: object) => void, private isConnected: () => boolean) {}

  connect = (address: string, protocols: string[] | null, { headers }: { headers?: Record<string, string> }, id: number): void => {
    const tell = (event: string, facts: object) => this.open.get(id) === socket && this.emit(event, { id, ...facts })
    // Offline it dials a local port where normally nobody listens, so the failure arrives by the
    // usual error event.
    const socket = new WebSocket(this.isConnected() ? address : 'ws://127.0.0.1:1', protocols ?? [], { headers })
    this.open.set(id, socket)
    socket.on('open', () => tell('websocketOpen', { protocol: socket.protocol }))
    socket.on('message', (text) => tell('websocketMessage', { type: 'text', data: String(text) }))
    socket.on('close', (code, reason) => tell('websocketClosed', { code, reason: String(reason) }))
    socket.on('error', ({ message }) => tell('websocketFailed', { message }))
  }

  send = (text: string, id: number): void => this.open.get(id)?.send(text)

  close = (code: number, reason: string, id: number): void => this.open.get(id)?.close(code, reason)

  addListener = (): void => {}
  removeListeners = (): void => {}

  /** The connection is gone. */
  dropAll = (): void => this.open.forEach((socket) => socket.terminate())

  /** What the system does with the lines of an application that it ends. */
  abortAll = (): void => {
    // The map is emptied first, so the closing that `terminate` causes is not reported to the next
    // run. `dropAll` keeps the entries, and there the application hears of it.
    const sockets = [...this.open.values()]
    this.open.clear()
    for (const socket of sockets) socket.terminate()
  }
}
