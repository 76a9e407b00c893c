/*
 * Tests the upload queue where answers get lost, forms close early and pictures come too late. The
 * upload call is replaced by a spy, and the documents on file are a plain array that a test
 * changes to play the service or another tab. The queue finds out about a lost answer by comparing
 * that array before and after.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { pictures } from '../../platform/pictures'
import type { MemberDocument } from '../../services/documentConverters'
import { documentsApi } from '../../services/documentsApi'
import { UploadQueue } from './UploadQueue'

const onFile = (memberDocumentId: number) => ({ memberDocumentId }) as MemberDocument

/** A service whose documents another tab may change too. */
function openForm(documents: MemberDocument[] = []) {
  const onLeft = vi.fn()
  const queue = new UploadQueue({
    site: {},
    memberId: 7,
    // A copy each time, because the queue keeps the first reading to compare with. The same array
    // would grow with every push, and no arrival would ever show.
    readOnFile: async () => documents.slice(),
    onExpired: vi.fn(),
    onArrived: vi.fn(),
    onLeft,
  })
  return { queue, onLeft }
}

const progressOf = ({ documents }: UploadQueue) => documents.map(({ progress }) => progress.is)

// The spies sit on objects that all tests share, so they are taken off after each one.
afterEach(() => vi.restoreAllMocks())

test('a document that came from another tab is not taken for the one that got lost', async () => {
  const documents: MemberDocument[] = []
  const { queue } = openForm(documents)
  const upload = vi.spyOn(documentsApi, 'upload').mockRejectedValueOnce({})
  queue.add({ number: '1' })
  // Added before sending, so it belongs to the first reading: one document before, one after, and
  // the lost upload counts as refused.
  documents.push(onFile(1))
  await queue.send()
  expect(progressOf(queue)).toEqual(['refused'])

  // This one arrives, and only its answer is lost.
  upload.mockImplementationOnce(async () => {
    // Now the reading grows from one to two during the upload, which proves the arrival although
    // the call throws.
    documents.push(onFile(2))
    throw {}
  })
  await queue.send()
  expect(progressOf(queue)).toEqual(['sent'])
})

test('of a new picture in place of an old one nobody says that it was refused, and it may go again', async () => {
  const replaced = { ...onFile(1), attachments: [{ attachmentId: 10 }] } as MemberDocument
  const { queue } = openForm([replaced])
  const upload = vi.spyOn(documentsApi, 'upload').mockRejectedValueOnce({}).mockResolvedValueOnce({ status: 200 })
  queue.add({ replaced })
  await queue.send()
  // The attachments are the same before and after, which proves nothing either way, since a new
  // picture may keep the old number. Hence neither sent nor refused.
  expect(progressOf(queue)).toEqual(['unknown'])
  await queue.send()
  expect(upload).toHaveBeenCalledTimes(2)
  expect(progressOf(queue)).toEqual(['sent'])
})

test('what was sent off goes on when its form closes, and the next form waits for it', async () => {
  const first = openForm()
  const next = openForm()
  let answer: (answer: { status: number }) => void = () => {}
  const upload = vi.spyOn(documentsApi, 'upload').mockResolvedValue({ status: 200 })
  upload.mockImplementationOnce(() => new Promise((resolve) => (answer = resolve)))
  first.queue.add({ number: '1' })
  first.queue.add({ number: '2' })
  const sending = first.queue.send()
  // The upload starts only after the queue's turn and the reading of the file. Before that, answer
  // is still the empty function, and calling it would leave the upload waiting forever.
  await vi.waitFor(() => expect(upload).toHaveBeenCalledOnce())
  first.queue.close()
  next.queue.add({ number: '3' })
  const waiting = next.queue.send()
  answer({ status: 413 })
  await Promise.all([sending, waiting])
  // Sorted, so this checks that each document went exactly once, not in which order.
  expect(upload.mock.calls.map(([{ number }]) => number).sort()).toEqual(['1', '2', '3'])
  // The refusal of the first document does not stop the second, and the closed form reports it
  // once, when all is through.
  expect(first.onLeft).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('10 MB'))
  expect(progressOf(next.queue)).toEqual(['sent'])
})

test('a picture that is read after its form has closed, or its row has gone, does not stay on the device', () => {
  const forget = vi.spyOn(pictures, 'forget').mockImplementation(() => {})
  const { queue } = openForm()
  queue.add({ number: '1' })
  queue.remove(1)
  // Ids count from 1, so this names the row just removed.
  queue.setPicture(1, { uri: 'row', bytes: 5 })
  queue.close()
  queue.add({ number: '2' }, { uri: 'form', bytes: 5 })
  expect(forget.mock.calls).toEqual([['row'], ['form']])
  expect(queue.documents).toEqual([])
})
