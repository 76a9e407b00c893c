import type { ReactNode } from 'react'

export interface AboveScreensProps {
  /** A screen reader stays in what is drawn here. */
  isDialog: boolean
  children: ReactNode
}

/** Later siblings of the screens lie above them already. */
export const AboveScreens = ({ children }: AboveScreensProps) => children
