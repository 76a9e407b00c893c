import { FullWindowOverlay } from 'react-native-screens'
import type { AboveScreensProps } from './AboveScreens'

/** Modal screens cover the application's own views here, so what lies above them needs a window. */
export const AboveScreens = ({ isDialog, children }: AboveScreensProps) => (
  <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isDialog}>{children}</FullWindowOverlay>
)
