/*
 * Follows up a sent bid on a tablet when the lot itself loads but its bid details fail at first.
 * The service calls are replaced by spies, so `loadLot` and `followUpBid` run for real.
 */
import { expect, test, vi } from 'vitest'
import { memberApi } from '../../../services/memberApi'
import { searchApi } from '../../../services/searchApi'
import { ACTION_TYPES } from '../../../state/actionTypes'
import { appStateStore } from '../../../state/appStateStore'
import { followUpBid } from './followUpBid'

vi.mock('../../../site/buildSettings', async (original) => ({ ...(await original<object>()), isTablet: () => true }))

const answered = (data: object) => ({ status: 200, headers: {}, data }) as any

test('on a tablet a lot that stands without its bids tells nothing of them', async () => {
  appStateStore.dispatch({ type: ACTION_TYPES.SET_USER_AUTH_INFO, response: { isAuthenticated: true, memberId: 42 } })
  vi.spyOn(searchApi, 'getSolrLotDetails').mockResolvedValue(answered({ lotNumber: 7 }))
  vi.spyOn(searchApi, 'getLotImages').mockResolvedValue(answered({ lotImages: [{ url: 'a' }] }))
  vi.spyOn(memberApi, 'getBidIncrementsFromApi').mockResolvedValue(answered([]))
  // The first request fails and later ones succeed, so the same note can be followed up twice.
  vi.spyOn(memberApi, 'getDynamicLotDetails').mockRejectedValueOnce({ status: 503 }).mockResolvedValue(answered({ myBid: 1500 }))
  const note = { id: '1', kind: 'bid', subjects: ['lot:7'], sentAt: 0, facts: { vehicle: '2019 FORD', amount: 1500 } } as any
  // Even a settled request must throw here, or an unread bid would be reported as a failed one.
  await expect(followUpBid(note, true)).rejects.toThrow()
  // Now 1500 reaches the amount sent, and the note names no earlier bid, so it counts as done.
  expect(await followUpBid(note, true)).toMatchObject({ isDone: true })
})
