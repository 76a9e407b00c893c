import { FullWindowOverlay } from 'react-native-screens'
import type { AboveScreensProps } from './AboveScreens'

/**
 * Modal screens cover the application's own views here, so what lies above them needs a place in the window. Such a place
 * stays under the modal screens that open later: messages have their own, lest one that stands keeps the next dialog down.
 */
export function AboveScreens({ planes }: AboveScreensProps) {
  const dialogs = planes.filter(({ isDialog }) => isDialog)
  const messages = planes.filter(({ isDialog }) => !isDialog)
  return (
    <>
      {messages.map(({ plane }) => (
        <FullWindowOverlay key={plane.key} unstable_accessibilityContainerViewIsModal={false}>{plane}</FullWindowOverlay>
      ))}
      {dialogs.length > 0 && <FullWindowOverlay>{dialogs.map(({ plane }) => plane)}</FullWindowOverlay>}
    </>
  )
}
