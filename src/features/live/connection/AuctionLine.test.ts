/*
 * Drives AuctionLine with fake sockets and fake timers, so that reconnects, silence and missing
 * answers pass in no real time. Each connect adds a socket to a list; the tests mostly speak as
 * the server through the newest one and read what the line wrote from its sent frames. The last
 * test checks liveRealms and needs none of this.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { AuctionLine, type LineSocket } from './AuctionLine'
import { liveRealms } from './liveRealms'

const listener = { onState: vi.fn(), onEvent: vi.fn(), onEntered: vi.fn(), onJoined: vi.fn(), onSent: vi.fn(), onRefused: vi.fn() }
let sockets: (LineSocket & { address: string; sent: any[]; isClosed: boolean })[]
let line: AuctionLine

beforeEach(() => {
  vi.useFakeTimers()
  vi.clearAllMocks()
  sockets = []
  const connect = (address: string) => {
    const socket = {
      address, sent: [] as any[], isClosed: false, onopen: null, onmessage: null, onclose: null, onerror: null,
      send: (text: string) => void socket.sent.push(JSON.parse(text)),
      close: () => void (socket.isClosed = true),
    }
    sockets.push(socket)
    return socket
  }
  line = new AuctionLine({ realms: ['ws://one', 'ws://two'], auctionKey: 'K', user: 'token', session: 'me', connect }, listener)
  line.start()
})
afterEach(() => {
  line.close()
  vi.useRealTimers()
})

const last = () => sockets.at(-1)!
const say = (frame: object) => last().onmessage!({ data: JSON.stringify(frame) })
const event = (seq?: number) => say({ type: 'event', tag: 'BIDREC', data: '{}', dictionary: { sale: 'K', seq } })
const heard = () => listener.onEvent.mock.calls.map(([{ dictionary }]) => dictionary.seq)

function join(gap?: true) {
  last().onopen!({})
  say({ type: 'open' })
  say({ type: 'joined', gap })
}

test('a lost line comes back at the next address, asks for what it missed and hears nothing twice', () => {
  join()
  event(1)
  event(2)
  last().onclose!({})
  expect([line.state, line.send('bid', {})]).toEqual(['lost', undefined])
  // The first wait is 500 ms, spread by 30 percent to between 350 and 650, so 700 is enough
  // whatever Math.random gives.
  vi.advanceTimersByTime(700)
  expect(last().address).toBe('ws://two')
  last().onopen!({})
  say({ type: 'open' })
  expect(last().sent).toEqual([{ type: 'open', user: 'token', session: 'me' }, { type: 'join', channel: '/K/outbound', after: 2 }])
  // The open frame has set the mark to 2, so 2 is dropped while 4 and 3 pass in any order. The
  // joined frame lifts the mark to 4: the second 4 is dropped, 5 passes, and an event without a
  // number is not compared at all.
  for (const seq of [2, 4, 3]) event(seq)
  expect(line.send('bid', {})).toBeUndefined()
  say({ type: 'joined' })
  event(4)
  event(5)
  event()
  expect(heard()).toEqual([1, 2, 4, 3, 5, undefined])
  expect(line.send('bid', { AMOUNT: 5 })).toBe(1)
  expect(last().sent.at(-1)).toEqual({ type: 'send', id: 1, channel: '/K/inbound', tag: 'bid', data: '{"AMOUNT":5}' })
})

test('a line that says nothing for three seconds is lost, one that beats is not', () => {
  join()
  for (let second = 0; second < 5; second += 1) {
    vi.advanceTimersByTime(1000)
    say({ type: 'beat' })
  }
  expect(line.state).toBe('open')
  const silent = last()
  vi.advanceTimersByTime(3100)
  expect([line.state, silent.isClosed]).toEqual(['lost', true])
})

test('a line that beats but leaves a bid without an answer is lost', () => {
  join()
  const beat = () => {
    vi.advanceTimersByTime(1000)
    say({ type: 'beat' })
    return line.state
  }
  say({ type: 'sent', id: line.send('bid', {}) })
  expect([1, 2, 3, 4, 5].map(beat)).not.toContain('lost')
  line.send('bid', {})
  expect([beat(), beat(), beat()]).toEqual(['open', 'open', 'open'])
  // The bid left at 5000 ms and the last beat came at 8000. The check at 9000 finds the bid 4000
  // old but only 1000 of silence, so it is the missing answer that ends the line.
  vi.advanceTimersByTime(1500)
  expect(line.state).toBe('lost')
})

test('tries become rare, and start anew when the device is back', () => {
  last().onclose!({})
  vi.advanceTimersByTime(60_000)
  const tries = sockets.length
  expect(tries).toBeGreaterThan(3)
  expect(tries).toBeLessThan(16)
  // This clears the pending retry, so passing time adds no socket; comeBack then connects at once
  // instead of waiting out the long delay.
  line.goAway()
  vi.advanceTimersByTime(60_000)
  expect(sockets).toHaveLength(tries)
  line.comeBack()
  expect(sockets).toHaveLength(tries + 1)
})

test('a line that takes four seconds for each answer comes back after it has broken', () => {
  join()
  last().onclose!({})
  const hear = (socket: LineSocket, type: string) => socket.onmessage?.({ data: JSON.stringify({ type }) })
  let answered = sockets.length
  for (let tenths = 0; tenths < 600 && line.state !== 'open'; tenths += 1) {
    vi.advanceTimersByTime(100)
    for (const socket of sockets.slice(answered)) {
      // After one loss the line waits up to 8000 ms for a step, and each answer starts that wait
      // anew, so 12 seconds in all do not end the try. A dropped socket has null handlers, hence
      // the optional calls.
      setTimeout(() => socket.onopen?.({}), 4000)
      setTimeout(() => hear(socket, 'open'), 8000)
      setTimeout(() => hear(socket, 'joined'), 12_000)
    }
    answered = sockets.length
  }
  expect(line.state).toBe('open')
})

test('a closed line stays closed', () => {
  join()
  line.close()
  line.comeBack()
  vi.advanceTimersByTime(60_000)
  expect([line.state, sockets.length, line.send('bid', {})]).toEqual(['closed', 1, undefined])
})

test('tokens go to known hosts alone, and only where nobody can read along', () => {
  // The second address fails as plain ws outside the loopback, the third has the known host only
  // in its path, and the fourth does not parse because of its user name. Ports are not compared,
  // so the fifth passes.
  const answer = 'wss://live.example.com/a, ws://live.example.com/b,wss://evil.com/live.example.com,wss://x@evil.com,wss://bids.example.com:8443'
  expect(liveRealms(answer, 'https://live.example.com/api', ['bids.example.com'])).toEqual(['wss://live.example.com/a', 'wss://bids.example.com:8443'])
  expect(liveRealms('ws://127.0.0.1:8080/live', 'http://127.0.0.1:8080/api')).toEqual(['ws://127.0.0.1:8080/live'])
})
