/*
 * Leads through the introduction slides, with scenes in a pager and words, dots and buttons
 * outside it. The scroll position leads: `onScroll` sets `index`, and from that follow the dots,
 * the visible words and what the main button does. The button itself never sets `index`; for the
 * next slide it scrolls the pager and lets `onScroll` do the rest. Two heights are measured on
 * layout, one to size the scenes and one to keep the buttons in place.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { device } from '../../platform/device'
import { askForPush } from '../../platform/pushService'
import { BrandButton } from '../../ui/BrandButton'
import { SceneLogo } from '../../ui/SceneLogo'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { IntroScene } from './IntroScene'
import { introAction, type IntroAction, type IntroSlide } from './introSlides'

interface IntroSliderProps {
  slides: readonly IntroSlide[]
  /**
   * Read only once, as the first state. It has to be a valid position in `slides`, because the key
   * of the current slide is read on each render.
   */
  firstIndex: number
  onChooseRegion: () => void
  onDone: () => void
}

const BUTTON_TEXTS: Record<IntroAction, TextKey> = {
  chooseRegion: 'global.selectRegionAndLanguage',
  next: 'global.next',
  allowNotifications: 'global.allowNotifications',
  finish: 'global.continue',
}

/** From this width on the words have room beside the scene. */
const BESIDE = 900

/** Height of a title and three lines: where the words are shorter, the scene stays as it is. */
const WORDS = 132

/** A few slides on what the application offers. Scenes move with the finger or by the main button; everything else stands still. */
export function IntroSlider({ slides, firstIndex, onChooseRegion, onDone }: IntroSliderProps) {
  const window = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const pager = useRef<ScrollView>(null)
  const [index, setIndex] = useState(firstIndex)
  // Zero until the first layout, so the scenes get their real height only on the render after it.
  const [sceneHeight, setSceneHeight] = useState(0)
  // Only grows: blocks of 120, 150 and 140 leave it at 150. If a wider window makes the words
  // shorter, the height stays.
  const [wordsHeight, setWordsHeight] = useState(0)
  const isBeside = window.width >= BESIDE
  // One page of the pager. Scenes, scroll targets and the reckoning of `index` all have to use
  // this same width; beside the words a window of 1000 gives 586.
  const width = isBeside ? Math.round(window.width * 0.586) : window.width
  const action = introAction(index, slides, device.platformName === 'ios')

  // Also runs without animation whenever the pager is laid out. This brings `firstIndex` into view
  // and keeps the current slide when the width changes: slide 2 lies at 800 with pages of 400, but
  // at 1172 with pages of 586.
  const showSlide = (next: number, animated: boolean) => pager.current?.scrollTo({ x: next * width, animated })

  // Choosing a region and going on return early, so only the other two actions reach `onDone`.
  async function act() {
    if (action === 'chooseRegion') return onChooseRegion()
    if (action === 'next') return showSlide(index + 1, true)
    // Waits for the request to settle before leaving. A failure is swallowed, since otherwise
    // `onDone` would not run and the user would be held on the slide.
    if (action === 'allowNotifications') await askForPush().catch(() => undefined)
    onDone()
  }

  // `index` is rounded, so the words change halfway through a swipe: with pages of 400, an offset
  // of 230 already counts as slide 1. The words of all slides stay mounted, the others transparent
  // and hidden from screen readers, because each block has to be laid out for its height to be
  // measured.
  return (
    <View style={[styles.screen, isBeside && styles.beside]}>
      <View style={isBeside ? { width } : styles.fill} onLayout={({ nativeEvent }) => setSceneHeight(nativeEvent.layout.height)}>
        <ScrollView
          ref={pager}
          horizontal
          pagingEnabled
          bounces={false}
          showsHorizontalScrollIndicator={false}
          tabIndex={0}
          aria-label={i18n.translate('global.welcomeTour')}
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
          onLayout={() => showSlide(index, false)}
          style={styles.pager}
        >
          {slides.map((slide) => (
            <IntroScene key={slide.key} slide={slide} width={width} height={sceneHeight} />
          ))}
        </ScrollView>
        <SceneLogo />
      </View>
      <View style={[styles.side, isBeside && styles.sideBeside, { paddingBottom: bottom + theme.spacing.ms }]}>
        <View style={styles.progress}>
          <View style={styles.dots} aria-hidden>
            {slides.map((slide, position) => (
              <View key={slide.key} style={[styles.dot, position === index && styles.currentDot]} />
            ))}
          </View>
          <Text variant="label" color="textMuted" {...getTestProperty(`${slides[index].key}_topTitle`)}>
            {i18n.translate('global.welcomeTour')}
          </Text>
        </View>
        {/* As high as the longest of them, so that the buttons stay where they are. */}
        <View style={{ minHeight: WORDS, height: wordsHeight }}>
          {slides.map((slide, position) => (
            <View
              key={slide.key}
              aria-hidden={position !== index}
              onLayout={({ nativeEvent }) => setWordsHeight((height) => Math.max(height, nativeEvent.layout.height))}
              style={[styles.words, position !== index && styles.unseen]}
            >
              <Text variant="title" heading={1} style={styles.title} {...getTestProperty(`${slide.key}_middleTitle`)}>
                {i18n.translate(slide.title)}
              </Text>
              <Text color="textMuted">{i18n.translate(slide.text)}</Text>
            </View>
          ))}
        </View>
        <View style={styles.controls}>
          <BrandButton text={i18n.translate(BUTTON_TEXTS[action])} onSubmit={act} testId={`buttonfromTO_${action}`} />
          <BrandButton kind="plain" text={`${i18n.translate('global.skipAllAndViewApp')}\u00a0›`} onSubmit={onDone} testId="buttonfromTO_Skip" />
        </View>
      </View>
    </View>
  )
}

/**
 * The blocks of `words` lie on top of each other and, being absolute, give their parent no height.
 * That is why it gets the measured one.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.surface },
  beside: { flexDirection: 'row' },
  fill: { flex: 1 },
  pager: { flex: 1 },
  side: { paddingTop: 20, paddingHorizontal: theme.spacing.lg },
  sideBeside: { flex: 1, justifyContent: 'center', paddingHorizontal: 2 * theme.spacing.lg },
  progress: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: theme.spacing.md },
  dots: { flexDirection: 'row', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.border },
  currentDot: { width: 24, backgroundColor: theme.colors.chosen },
  words: { position: 'absolute', top: 0, left: 0, right: 0, gap: theme.spacing.sm },
  unseen: { opacity: 0 },
  title: { fontSize: 28, lineHeight: 34, letterSpacing: -0.6 },
  controls: { gap: theme.spacing.xs, paddingTop: theme.spacing.md },
})
