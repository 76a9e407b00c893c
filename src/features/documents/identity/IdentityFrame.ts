import type { ReactNode } from 'react'

/** What a step of an identity check stands in. */
export interface IdentityFrameProps {
  title: string
  children: ReactNode
  foot?: ReactNode
}
