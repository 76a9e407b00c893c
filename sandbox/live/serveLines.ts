/*
 * Turns sockets into lines of the live auctions. A connection has to send `open` with a token and
 * a session first; after that it may join sales and send to them, with the sale named in the
 * channel. Answers, events and beats leave through the line's send, so silence stops them
 * together.
 */
import type { Server } from 'node:http'
import { WebSocketServer, type WebSocket } from 'ws'
import type { Failures } from '../server/failures'
import type { LiveSale } from './LiveSale'
import type { LiveSales } from './LiveSales'
import type { Line, ServerFrame } from './frames'

const PATH = '/live'
const BEAT = 1000
const FRAME_LIMIT = 16 * 1024

function serveLine(socket: WebSocket, sales: LiveSales): void {
  let isSilent = false
  let session = ''
  const line: Line = {
    member: null,
    isInactive: false,
    send(frame: ServerFrame) {
      if (!isSilent && socket.readyState === socket.OPEN) socket.send(JSON.stringify(frame))
    },
    silence: () => void (isSilent = true),
    close: () => socket.close(),
  }
  const beat = setInterval(() => line.send({ type: 'beat' }), BEAT)
  // The last part of the channel has to match the direction, so `outbound` serves for joining
  // alone and `inbound` for sending alone.
  const saleOf = (channel: unknown, end: string): LiveSale | undefined => {
    const [, key, name] = /^\/([^/]+)\/(\w+)$/.exec(String(channel)) ?? []
    return name === end ? sales.find(key!) : undefined
  }

  const answers: Record<string, (frame: any) => void> = {
    open({ user, session: id }) {
      const member = sales.buyerOf(user)
      // Null is a guest and may come in; undefined is refused. An empty session is refused as
      // well, because it stands for a line not yet opened.
      if (member === undefined || typeof id !== 'string' || !id) {
        line.send({ type: 'refused' })
        return socket.close()
      }
      line.member = member
      line.isInactive = user === 'GUEST'
      session = id
      sales.open(id, line)
      line.send({ type: 'open' })
    },
    join({ channel, after }) {
      const sale = saleOf(channel, 'outbound')
      if (sale) sale.join(line, Number(after) || 0)
      else line.send({ type: 'joined', channel, gap: true })
    },
    send({ id, channel, tag, data }) {
      saleOf(channel, 'inbound')?.receive(line, tag, JSON.parse(data))
      // Confirms that the frame was handled, not that a bid was taken; it is sent even when no
      // such sale is found.
      line.send({ type: 'sent', id })
    },
  }

  socket.on('message', (message) => {
    // What came behind a silence, or after a newer line of this session was opened, is not acted upon.
    if (isSilent || socket.readyState !== socket.OPEN) return
    try {
      const frame = JSON.parse(String(message))
      // Before the opening any other frame ends the connection; afterwards an unknown type is
      // ignored.
      if (frame.type === 'open' || session) answers[frame.type]?.(frame)
      else socket.close()
    } catch {
      socket.close(1007)
    }
  })
  socket.on('error', () => socket.close())
  socket.on('close', () => {
    clearInterval(beat)
    // The line is passed along so that a newer one under the same session keeps its place.
    sales.leave(session, line)
  })
}

/** Answers the live auction's socket; whoever stops the sandbox ends its lines by what this gives back. */
export function serveLines(server: Server, sales: () => LiveSales, failures: Failures): () => void {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: FRAME_LIMIT })
  server.on('upgrade', (request, socket, head) => {
    const path = new URL(request.url ?? '/', 'http://sandbox').pathname
    if (path !== PATH || failures.take('GET', PATH)?.status) return void socket.destroy()
    // The sales are asked for with each connection, so that one made later gets those of that
    // moment.
    sockets.handleUpgrade(request, socket, head, (line) => serveLine(line, sales()))
  })
  return () => {
    for (const line of sockets.clients) line.terminate()
  }
}
