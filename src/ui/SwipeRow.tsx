import { useRef, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable'
import { Icon } from './Icon'
import type { IconName } from './iconPaths'
import { theme } from './theme'
import { Touchable } from './Touchable'

interface SwipeRowProps {
  icon: IconName
  /** What a press on the uncovered action does. */
  label: string
  onAction: () => void
  color?: string
  disabled?: boolean
  children: ReactNode
  testId?: string
}

/** A row that slides to the right and uncovers one action. */
export function SwipeRow({ icon, label, onAction, color = theme.colors.brandText, disabled, children, testId }: SwipeRowProps) {
  const row = useRef<SwipeableMethods>(null)
  return (
    <ReanimatedSwipeable
      ref={row}
      enabled={!disabled}
      friction={1.5}
      overshootLeft={false}
      renderLeftActions={() => (
        <Touchable
          aria-label={label}
          onPress={() => {
            row.current?.close()
            onAction()
          }}
          style={styles.action}
          testID={testId}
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
  action: { width: 75, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.primarySoft },
})
