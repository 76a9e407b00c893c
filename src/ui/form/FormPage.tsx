import { useMemo, useRef, type ReactNode } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foot } from '../Foot'
import { theme } from '../theme'
import { usePageColumn } from '../usePageColumn'
import { FormScroll } from './FormScroll'

/** From this width on the button stands under the form that it sends. */
const WIDE = 700

interface FormPageProps {
  children: ReactNode
  /** The main button, and the sum over it. */
  foot?: ReactNode
  /** The fields stand on the page itself, so that it is white. */
  hasNoCards?: boolean
  testId?: string
}

/** A whole screen of forms and cards, in one column, with the main button always in reach. */
export function FormPage({ children, foot, hasNoCards, testId }: FormPageProps) {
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
          <View ref={content} style={[column, isWide && { paddingBottom: bottom + theme.spacing.lg }]}>
            {children}
            {isWide && foot}
          </View>
        </ScrollView>
        {!isWide && foot && <Foot>{foot}</Foot>}
      </View>
    </FormScroll>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.colors.background },
  white: { backgroundColor: theme.colors.surface },
  scroll: { flex: 1 },
})
