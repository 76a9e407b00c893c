import { useLayoutEffect, useRef, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface SwipeRowProps {
  /** What the row shows. A list gives a row that has left its sight to something else, which begins closed. */
  subject: string | number
  icon: IconName
  onAction: () => void
  color?: string
  disabled?: boolean
  children: ReactNode
}

/**
 * A row that slides to the right and uncovers one action: a short way for fingers. Keyboards and screen readers cannot
 * reach what lies under the row, so the row offers the same action in plain sight too.
 */
export function SwipeRow({ subject, icon, onAction, color = theme.colors.chosen, disabled, children }: SwipeRowProps) {
  const row = useRef<SwipeableMethods>(null)
  useLayoutEffect(() => row.current?.reset(), [subject])
  return (
    <ReanimatedSwipeable
      ref={row}
      enabled={!disabled}
      friction={1.5}
      overshootLeft={false}
      renderLeftActions={() => (
        <Touchable
          aria-hidden
          tabIndex={-1}
          onPress={() => {
            row.current?.close()
            onAction()
          }}
          style={styles.action}
        >
          <Icon name={icon} size={28} color={color} />
        </Touchable>
      )}
    >
      {children}
    </ReanimatedSwipeable>
  )
}

const styles = StyleSheet.create({
  action: { width: 75, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.chosenSoft },
})
