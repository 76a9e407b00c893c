import type { IconName } from './iconPaths'
import type { Tone } from './theme'

/** Says the same as the colour, for those who cannot tell it. */
export const toneIcons: Record<Tone, IconName> = {
  neutral: 'info',
  info: 'info',
  success: 'check-circle',
  warning: 'alert',
  danger: 'alert-circle',
}
