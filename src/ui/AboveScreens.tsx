import type { ReactElement } from 'react'

export interface AboveScreensProps {
  /** From the bottom up, each with a key. */
  planes: readonly { isDialog: boolean; plane: ReactElement }[]
}

/** Later siblings of the screens lie above them already. */
export const AboveScreens = ({ planes }: AboveScreensProps) => planes.map(({ plane }) => plane)
