import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { ycsService, type RequestSummary } from '../../../services/ycsService'
import { useQueryScope } from '../../../shell/useQueryScope'
import { appStateStore, useAppState } from '../../../state/appStateStore'

const MINUTE = 60_000

/** The queue knows members by their e-mail address. */
export const useVisitorEmail = () => useAppState(({ auth }) => auth.user?.details?.emailAddress)

/** The member's requests, the newest first. Whatever changes them invalidates `visits`. */
export function useVisits() {
  const email = useVisitorEmail()
  return useQuery({
    ...useQueryScope('visits', email),
    queryFn: async () => (email ? (await ycsService.getRequests(email)).data : []),
  })
}

/** States, yards and reasons to choose from, and the names that belong to their codes. */
export function useVisitChoices() {
  // One that becomes known later does not take the yards away from whoever is choosing.
  const [position] = useState(() => appStateStore.getState().settings.userLocation)
  return useQuery({
    ...useQueryScope('visitChoices', position?.latitude, position?.longitude),
    async queryFn() {
      const [states, yards, reasons] = await Promise.all([
        // They only narrow the yards down.
        ycsService.stateList().catch(() => ({ data: [] })),
        ycsService.closestYard(position ? { latitude: position.latitude, longitude: position.longitude } : {}),
        ycsService.reasonList(),
      ])
      return { states: states.data, yards: yards.data, reasons: reasons.data }
    },
    staleTime: 10 * MINUTE,
  })
}

/** The query of one request, for a screen and for whoever loads it before the screen opens. */
export function useVisitQuery() {
  const scope = useQueryScope('visit')
  return (uid: string) => ({
    ...scope,
    queryKey: [...scope.queryKey, uid],
    queryFn: async (): Promise<RequestSummary> => {
      const { data } = await ycsService.getSummary(uid)
      if (!data) throw new Error('The service knows nothing of the request')
      return data
    },
    staleTime: 2000,
  })
}
