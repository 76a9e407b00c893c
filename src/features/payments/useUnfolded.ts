import { useState } from 'react'

/** Which rows of a list are unfolded, by their numbers. */
export function useUnfolded() {
  const [numbers, setNumbers] = useState<ReadonlySet<string>>(new Set())
  return {
    isUnfolded: (number: string) => numbers.has(number),
    toggle(number: string) {
      const changed = new Set(numbers)
      if (!changed.delete(number)) changed.add(number)
      setNumbers(changed)
    },
  }
}
