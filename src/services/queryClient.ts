import { focusManager, QueryCache, QueryClient } from '@tanstack/react-query'
import { onLeavingScreen, onReturningToScreen } from '../platform/appActivity'
import { logFailure } from '../platform/logFailure'
import type { HttpFailure } from './httpClient'

/** A request without an answer may have met a moment without a connection; a refusal would only be repeated. */
const hadNoAnswer = (error: unknown) => !(error instanceof Error) && !(error as HttpFailure | undefined)?.status

/**
 * Keeps what services know and screens only show. Screens ask for it with `useQuery` and `useQueryScope`; whatever
 * changes such a fact at a service then calls `queryClient.invalidateQueries({ queryKey: ['name'] })`.
 */
export const queryClient = new QueryClient({
  queryCache: new QueryCache({ onError: (error, { queryKey }) => logFailure(String(queryKey[0]), error) }),
  defaultOptions: {
    queries: {
      retry: (failures, error) => failures === 0 && hadNoAnswer(error),
      // Whether there is a connection shows when a request is made; what the device believes may be wrong.
      networkMode: 'always',
      refetchOnReconnect: true,
      // A screen that another one covers asks for nothing, and still has its rows when it comes back.
      gcTime: 60 * 60_000,
    },
    mutations: { networkMode: 'always' },
  },
})

focusManager.setEventListener((setFocused) => {
  const stops = [onLeavingScreen(() => setFocused(false)), onReturningToScreen(() => setFocused(true))]
  return () => stops.forEach((stop) => stop())
})
