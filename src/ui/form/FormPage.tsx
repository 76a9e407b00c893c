import { useMemo, useRef, type ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foot } from '../Foot'
import { Text } from '../Text'
import { theme } from '../theme'
import { usePageColumn } from '../usePageColumn'
import { FormScroll } from './FormScroll'

/** From this width on the button stands under the form that it sends. */
const WIDE = 700

interface FormPageProps {
  /** Over what the page asks, where the bar names something larger. */
  title?: string
  children: ReactNode
  /** The main button. */
  foot?: ReactNode
  /** What it decides about. */
  sum?: ReactNode
  /** The fields stand on the page itself, so that it is white. */
  hasNoCards?: boolean
  testId?: string
}

/** A whole screen of forms and cards, in one column, with the main button always in reach. */
export function FormPage({ title, children, foot, sum, hasNoCards, testId }: FormPageProps) {
  const { bottom } = useSafeAreaInsets()
  const column = usePageColumn()
  const isWide = useWindowDimensions().width >= WIDE
  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  const page = useMemo(() => ({ scroll, content }), [])
  return (
    <FormScroll value={page}>
      <View style={[styles.page, hasNoCards && styles.white]} testID={testId}>
        <ScrollView ref={scroll} automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" style={styles.scroll}>
          <View ref={content} style={[column, isWide ? { paddingBottom: bottom + theme.spacing.lg } : !hasNoCards && styles.close]}>
            {title && (
              <Text variant="title" heading={2} style={!isWide && styles.title}>
                {title}
              </Text>
            )}
            {children}
            {isWide && sum}
            {isWide && foot}
          </View>
        </ScrollView>
        {!isWide && foot && <Foot sum={sum}>{foot}</Foot>}
      </View>
    </FormScroll>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  white: { backgroundColor: theme.colors.surface },
  scroll: { flex: 1 },
  close: { gap: theme.spacing.ms },
  title: { marginTop: theme.spacing.xs },
})
