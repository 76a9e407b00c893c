import { useEffect } from 'react'
import { logFailure } from '../platform/logFailure'
import { storage } from '../platform/storage'
import { onMemberLeft } from './member/memberSession'

const KEY = 'lastKnown'

/** What moves the home screen when it becomes known; whose it is, as another member or language is told something else. */
type Name = 'notices' | 'documents' | 'salesForMember'

let facts: { [Fact in Name]?: { whose: unknown; value: unknown } } = {}

function keep(next: typeof facts): void {
  facts = next
  storage.setItem(KEY, JSON.stringify(facts)).catch((error) => logFailure('What is known was not stored', error))
}

// What everybody is told may stay.
onMemberLeft(() => keep({ notices: facts.notices }))

/** Before the first screen opens. */
export async function readLastKnown(): Promise<void> {
  try {
    facts = JSON.parse((await storage.getItem(KEY)) ?? '{}')
  } catch (error) {
    logFailure('What the last run knew could not be read', error)
  }
}

/** An answer of a service, and until it comes what the last run was told: the first frame stands as that one did. */
export function useLastKnown<Value>(name: Name, whose: string | number | undefined, value: Value | undefined): Value | undefined {
  useEffect(() => {
    if (value === undefined || (facts[name]?.value === value && facts[name]?.whose === whose)) return
    keep({ ...facts, [name]: { whose, value } })
  }, [name, value, whose])
  const last = facts[name]
  return value ?? (last?.whose === whose ? (last?.value as Value) : undefined)
}
