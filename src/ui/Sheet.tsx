import { useContext, useEffect, useId, useRef, useState, type ReactNode } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View, type ScrollView } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../i18n/i18n'
import { AboveKeyboard } from './AboveKeyboard'
import { FieldScroll } from './FieldScroll'
import { Foot } from './Foot'
import { IconButton } from './IconButton'
import { Layer } from './Layer'
import { useScreenFoot } from './screenFoot'
import { Scrim } from './Scrim'
import { SecondTapGuard } from './SecondTapGuard'
import { SheetFootPlace } from './SheetFoot'
import { SheetGrip } from './SheetGrip'
import { SharedSheet } from './SheetSteps'
import { SwipeToClose } from './SwipeToClose'
import { Text } from './Text'
import { theme } from './theme'
import { useArrival } from './useArrival'
import { useScrolls } from './useScrolls'

/** From this width on a sheet is a dialog in the middle of the screen. */
const DIALOG_FROM = 700

interface SheetProps {
  /** What is decided in this step. The last step, an outcome, has its own heading and passes `label` alone. */
  title?: string
  /** Names the sheet for a screen reader where no title stands. */
  label?: string
  /** Closes the sheet. Left out while something is on its way that must not be lost from sight. */
  onClose?: () => void
  /** From the second step on: returns one step. */
  onBack?: () => void
  children: ReactNode
  /** The main button of the step, and the sum over it: in sight while the rest scrolls. */
  foot?: ReactNode
  /** Stands at the right of what scrolls, in a wide and tall dialog. */
  beside?: ReactNode
  /** Reaches to the upper edge from its first step on, for what takes several long steps; a dialog only with something beside. */
  tall?: boolean
  /** The cards of the step stand on grey. */
  onGround?: boolean
  /** As a dialog. */
  width?: number
  testId?: string
}

/** Between the parts of a step, at its sides and below it. */
const IN_SHEET = { gap: 20, edge: theme.spacing.md, below: 20 }
const IN_DIALOG = { gap: theme.spacing.md, edge: theme.spacing.lg, below: theme.spacing.lg }

/**
 * A decision about what lies behind it, over the whole screen. It has as many steps as it takes: its owner changes the
 * contents, or draws another one within the same `SheetSteps`, and the sheet stays. It is open as long as it is drawn.
 */
export function Sheet(props: SheetProps) {
  const { title, label = title, onClose, onBack } = props
  const window = useWindowDimensions()
  const owner = useId()
  const layerId = useContext(SharedSheet)
  // What is told meanwhile comes from above.
  useScreenFoot(window.width >= DIALOG_FROM ? 0 : window.height)
  return (
    <Layer id={layerId} kind="prompt" onBack={onBack ?? onClose} movesItself step={`${owner} ${label}`}>
      <SheetInSight {...props} owner={owner} />
    </Layer>
  )
}

/** What stays while the steps change. Each `owner` has contents of its own: nothing typed or scrolled in one reaches the next. */
function SheetInSight({ owner, ...props }: SheetProps & { owner: string }) {
  const { title, label = title, onClose, onBack, children, beside, onGround, width = 480, testId } = props
  const window = useWindowDimensions()
  const { top, bottom } = useSafeAreaInsets()
  const isDialog = window.width >= DIALOG_FROM
  const tall = props.tall && (!isDialog || !!beside)
  /** As high as its contents, with more air around them. */
  const isSmallDialog = isDialog && !tall
  const { gap, edge, below } = isSmallDialog ? IN_DIALOG : IN_SHEET
  const translateY = useArrival(isDialog ? 24 : window.height, 0)

  // While something is on its way no sign leads out of the step; both keep their places, in grey.
  const [signs, setSigns] = useState({ owner, title, back: !!onBack, close: !!onClose })
  const isSameStep = owner === signs.owner && title === signs.title
  const isHeld = isSameStep && !onBack && !onClose
  if (!isHeld && (!isSameStep || !!onBack !== signs.back || !!onClose !== signs.close)) {
    setSigns({ owner, title, back: !!onBack, close: !!onClose })
  }

  // Every step begins at its top.
  const content = useRef<ScrollView>(null)
  useEffect(() => content.current?.scrollTo({ y: 0, animated: false }), [title])

  const [footOfContent, setFootOfContent] = useState<ReactNode>()
  const foot = props.foot ?? footOfContent
  const { scrolls, measure } = useScrolls()
  const step = `${owner} ${title} ${label} ${!onBack}`

  const air = isDialog ? { marginVertical: beside ? 44 : spacing.lg } : { marginTop: Math.max(top, spacing.sm) + 36 }
  const scrolling = (
    <FieldScroll
      key={owner}
      ref={content}
      {...measure}
      style={[tall ? styles.fill : styles.scroll, !title && styles.untitled, onGround && styles.ground]}
      contentContainerStyle={[
        styles.content,
        { gap, paddingHorizontal: edge, paddingBottom: foot ? gap : below },
        isSmallDialog && styles.contentInDialog,
        !title && styles.contentUntitled,
        onGround && styles.contentOnGround,
        !!beside && styles.contentBeside,
      ]}
    >
      <SheetFootPlace value={setFootOfContent}>{children}</SheetFootPlace>
    </FieldScroll>
  )
  return (
    <AboveKeyboard style={[styles.layer, isDialog && styles.middle]}>
      <Scrim onClose={onClose} step={step} />
      <Animated.View
        role="dialog"
        aria-label={label}
        testID={testId}
        style={[
          styles.sheet,
          isDialog ? [styles.dialog, { width: Math.min(width, window.width - 2 * spacing.lg) }] : undefined,
          air,
          { transform: [{ translateY }] },
          tall && styles.tall,
        ]}
      >
        <SwipeToClose onSwipe={isDialog ? undefined : onClose}>
          {!isDialog && <SheetGrip />}
          <View style={[styles.head, isSmallDialog && styles.headInDialog, signs.back && (isSmallDialog ? styles.headWithBackInDialog : styles.headWithBack), onGround && styles.headLine, !!beside && styles.headOfBoth]}>
            {signs.back && <IconButton icon="arrow-left" label={i18n.translate('global.backButton')} disabled={isHeld} onPress={onBack} testId="sheetBack" />}
            <Text variant="heading" heading={2} numberOfLines={2} style={styles.title}>
              {title}
            </Text>
            {signs.close && <IconButton icon="close" label={i18n.translate('global.close')} disabled={isHeld} onPress={onClose} testId="sheetClose" />}
          </View>
        </SwipeToClose>
        {beside ? (
          <View style={styles.sides}>
            {scrolling}
            <View key={`beside ${owner}`} style={styles.beside}>{beside}</View>
          </View>
        ) : (
          scrolling
        )}
        {foot && (
          <Foot
            key={`foot ${owner}`}
            // Its button stands like everything above it, as long as nothing scrolls below.
            gap={tall ? undefined : gap}
            style={tall ? { paddingBottom: Math.max(bottom, spacing.md) } : [{ paddingHorizontal: edge, paddingBottom: Math.max(bottom, below) }, !scrolls && !onGround && styles.footOfStep]}
          >
            {foot}
          </Foot>
        )}
        <SecondTapGuard key={step} />
      </Animated.View>
    </AboveKeyboard>
  )
}

const { colors, radii, spacing } = theme

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  middle: { alignItems: 'center', justifyContent: 'center' },
  // A keyboard takes its room from what scrolls.
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: radii.sheet,
    borderTopRightRadius: radii.sheet,
    backgroundColor: colors.surface,
    ...theme.shadows.high,
  },
  tall: { flexGrow: 1 },
  dialog: { borderRadius: radii.sheet },
  head: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.xs, paddingLeft: spacing.md, paddingRight: 6 },
  headInDialog: { minHeight: 64, paddingTop: spacing.sm, paddingBottom: 0, paddingLeft: spacing.lg, paddingRight: spacing.ms },
  headWithBack: { paddingLeft: spacing.xs },
  headWithBackInDialog: { paddingLeft: spacing.ms },
  headLine: { borderBottomWidth: 1, borderBottomColor: colors.border },
  fill: { flex: 1 },
  // Two lines keep the distance of one.
  title: { flex: 1, paddingVertical: 9 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  sides: { flex: 1, flexDirection: 'row' },
  beside: { width: 340, borderLeftWidth: 1, borderLeftColor: colors.border },
  ground: { backgroundColor: colors.background },
  content: { paddingTop: spacing.xs },
  // An outcome has its own heading, and may begin beside the sign that closes the sheet.
  untitled: { marginTop: -spacing.sm },
  contentUntitled: { paddingTop: spacing.sm },
  contentInDialog: { paddingTop: spacing.md },
  contentOnGround: { gap: spacing.ms, paddingTop: spacing.ms },
  headOfBoth: { paddingLeft: spacing.lg, paddingRight: spacing.sm },
  contentBeside: { paddingTop: spacing.md, paddingBottom: spacing.md, paddingHorizontal: spacing.lg },
  footOfStep: { paddingTop: 0, borderTopWidth: 0 },
})
