import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { device } from '../../platform/device'
import { registerForPush } from '../../platform/pushService'
import { BrandButton } from '../../ui/BrandButton'
import { BrandLogo } from '../../ui/BrandLogo'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { getTestProperty } from '../../ui/uiUtils'
import { IntroPicture } from './IntroPicture'
import { introAction, type IntroAction, type IntroSlide } from './introSlides'

interface IntroSliderProps {
  slides: readonly IntroSlide[]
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

/** A few slides on what the application offers, moved by swiping or by the main button. */
export function IntroSlider({ slides, firstIndex, onChooseRegion, onDone }: IntroSliderProps) {
  const { width, height } = useWindowDimensions()
  const isLow = height < 640
  const { top, bottom } = useSafeAreaInsets()
  const pager = useRef<ScrollView>(null)
  const [index, setIndex] = useState(firstIndex)
  const action = introAction(index, slides, device.platformName === 'ios')

  const showSlide = (next: number, animated: boolean) => pager.current?.scrollTo({ x: next * width, animated })

  async function act() {
    if (action === 'chooseRegion') return onChooseRegion()
    if (action === 'next') return showSlide(index + 1, true)
    if (action === 'allowNotifications') await registerForPush().catch(() => undefined)
    onDone()
  }

  return (
    <View style={[styles.screen, { paddingTop: top + theme.spacing.lg, paddingBottom: bottom + theme.spacing.sm }]}>
      <BrandLogo />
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
          <View key={slide.key} style={[styles.slide, { width, minWidth: width }]}>
            <Text variant="label" color="textMuted" {...getTestProperty(`${slide.key}_topTitle`)}>
              {i18n.translate('global.welcomeTour')}
            </Text>
            {!isLow && <IntroPicture slide={slide} />}
            <Text variant="title" center {...getTestProperty(`${slide.key}_middleTitle`)}>
              {i18n.translate(slide.title)}
            </Text>
            <Text color="textMuted" center style={styles.text}>
              {i18n.translate(slide.text)}
            </Text>
          </View>
        ))}
      </ScrollView>
      <View style={styles.controls}>
        <BrandButton text={i18n.translate(BUTTON_TEXTS[action])} onSubmit={act} testId={`buttonfromTO_${action}`} />
        <View style={styles.dots} aria-hidden>
          {slides.map((slide, position) => (
            <View key={slide.key} style={[styles.dot, position === index && styles.currentDot]} />
          ))}
        </View>
        <BrandButton kind="plain" text={`${i18n.translate('global.skipAllAndViewApp')}\u00a0›`} onSubmit={onDone} testId="buttonfromTO_Skip" />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: theme.colors.surface },
  pager: { flexGrow: 1, alignSelf: 'stretch' },
  slide: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center', gap: theme.spacing.md, padding: theme.spacing.lg },
  text: { maxWidth: 400 },
  controls: { alignSelf: 'stretch', maxWidth: 440, width: '100%', marginHorizontal: 'auto', paddingHorizontal: theme.spacing.lg, gap: theme.spacing.sm },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: theme.spacing.sm, paddingVertical: theme.spacing.sm },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: theme.colors.sunken },
  currentDot: { width: 24, backgroundColor: theme.colors.primary },
})
