import type { ReactNode } from 'react'

/** Phones and tablets keep a covered screen's measurements; only the browser needs a pause. */
export function PauseWhileHidden({ children }: { children: ReactNode }) {
  return children
}
