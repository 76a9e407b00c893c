import { useState } from 'react'

/** Which rows of a list are unfolded, by their numbers; `first` are so until the member unfolds or folds one. */
export function useUnfolded(first?: readonly string[]) {
  const [made, setNumbers] = useState<ReadonlySet<string>>()
  const numbers = made ?? new Set(first)
  return {
    isUnfolded: (number: string) => numbers.has(number),
    toggle(number: string) {
      const changed = new Set(numbers)
      if (!changed.delete(number)) changed.add(number)
      setNumbers(changed)
    },
  }
}
