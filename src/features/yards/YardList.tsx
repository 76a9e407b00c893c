/*
 * Draws the sections of yards as lines that fold open, with the yards and then the documents of
 * each one below its title. Each section keeps its own open state, while the chosen yard comes
 * from the parent. When that choice falls into a closed section, the section opens by itself and
 * reports its position, and the list scrolls there.
 */
import { useCallback, useEffect, useRef, useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { openLink } from '../../platform/openLink'
import { ENDPOINT_CONFIG } from '../../site/buildSettings'
import { Icon } from '../../ui/Icon'
import type { IconName } from '../../ui/iconPaths'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { salesHeldText } from './salesHeldText'
import type { YardSection } from './yardSections'

/** So few sections stand open from the start. */
const FEW = 2

/**
 * File names are encoded, so a space or a slash in one cannot break the path.
 */
const documentAddress = (file: string) => `${ENDPOINT_CONFIG.DOMAINS.IE_DESKTOP_DOMAIN}/Content/uk/en/PDFs/${encodeURIComponent(file)}`

interface YardListProps {
  sections: readonly YardSection[]
  /** Number of the yard that stands beside the list; left out where none does. */
  chosen?: number
  /**
   * Called with the yard's number alone; the parent decides whether that opens a page or only
   * marks the yard.
   */
  onPress: (yardNumber: number) => void
}

/** A line for each state or country, which opens its yards below it. */
export function YardList({ sections, chosen, onPress }: YardListProps) {
  const scroll = useRef<ScrollView>(null)
  // Kept stable, because the effect in Section depends on it and would otherwise scroll again at
  // each render of the list.
  const reveal = useCallback((y: number) => scroll.current?.scrollTo({ y }), [])
  return (
    <ScrollView ref={scroll} testID="yardList">
      {sections.map(({ title, yards, documents = [] }) => (
        <Section
          key={title}
          title={title}
          initiallyOpen={sections.length <= FEW}
          hasChosen={yards.some(({ yard_number: number }) => number === chosen)}
          onReveal={reveal}
        >
          {yards.map((yard) => (
            <YardLine
              key={yard.yard_number}
              name={ordinaryLetters.yard(yard.yard_name)}
              note={salesHeldText(yard)}
              icon="chevron-right"
              isChosen={chosen === undefined ? undefined : chosen === yard.yard_number}
              onPress={() => onPress(yard.yard_number)}
              testId={`yard_${yard.yard_number}`}
            />
          ))}
          {documents.map(({ name, file }) => <YardLine key={name} name={name} icon="pdf" onPress={() => void openLink(documentAddress(file))} />)}
        </Section>
      ))}
    </ScrollView>
  )
}

interface SectionProps {
  title: string
  /**
   * Read only when the section mounts; a later change in the number of sections opens or closes
   * nothing. With two sections both start open, with three all start closed.
   */
  initiallyOpen: boolean
  /** The yard that stands beside the list is among its own: it may have been chosen on the map. */
  hasChosen: boolean
  /** Told where it stands when it opens by itself. */
  onReveal: (y: number) => void
  children: ReactNode
}

function Section({ title, initiallyOpen, hasChosen, onReveal, children }: SectionProps) {
  // 'openedByMap' is kept apart from 'open' so that only an opening without a press scrolls the
  // list; a line pressed by hand stays where it is.
  const [state, setState] = useState<'closed' | 'open' | 'openedByMap'>(initiallyOpen ? 'open' : 'closed')
  const [hadChosen, setHadChosen] = useState(false)
  // Compares with the previous render and sets state while rendering, so the section is drawn open
  // without a closed frame between. It reacts only when the choice enters or leaves: a section
  // closed by hand stays closed while the choice moves among its own yards. As hadChosen starts as
  // false, a section that mounts with the chosen yard opens too.
  if (hadChosen !== hasChosen) {
    setHadChosen(hasChosen)
    if (hasChosen && state === 'closed') setState('openedByMap')
  }
  // Last position from onLayout, relative to the scrolled content; a ref, since a new layout needs
  // no render.
  const top = useRef(0)
  useEffect(() => {
    if (state === 'openedByMap') onReveal(top.current)
  }, [state, onReveal])
  const isOpen = state !== 'closed'
  return (
    <View onLayout={({ nativeEvent }) => void (top.current = nativeEvent.layout.y)}>
      <Touchable aria-expanded={isOpen} onPress={() => setState(isOpen ? 'closed' : 'open')} style={({ pressed }) => [styles.line, styles.section, pressed && styles.pressed]}>
        <Text variant="bodyStrong" style={styles.words}>
          {title}
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} color={colors.textMuted} />
      </Touchable>
      {isOpen && children}
    </View>
  )
}

interface YardLineProps {
  name: string
  note?: string
  icon: IconName
  /**
   * Undefined, unlike false, means that the list has no chosen yard to mark at all.
   */
  isChosen?: boolean
  onPress: () => void
  testId?: string
}

const YardLine = ({ name, note, icon, isChosen, onPress, testId }: YardLineProps) => (
  <Touchable
    aria-label={note ? `${name}, ${note}` : name}
    chosen={isChosen}
    onPress={onPress}
    style={({ pressed }) => [styles.line, styles.yard, isChosen && styles.chosen, pressed && styles.pressed]}
    {...(testId && getTestProperty(testId))}
  >
    <View style={styles.words}>
      <Text variant="bodyStrong">{name}</Text>
      {note ? <Text variant="note" color="textMuted">{note}</Text> : null}
    </View>
    <Icon name={icon} color={colors.textDisabled} />
  </Touchable>
)

/**
 * Used above only inside functions that run at render time, when this line has long been
 * evaluated.
 */
const { colors, spacing } = theme

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row', alignItems: 'center', gap: spacing.ms, backgroundColor: colors.surface, borderBottomWidth: 1, borderBottomColor: colors.border,
  },
  section: { minHeight: 52, paddingVertical: spacing.sm, paddingHorizontal: spacing.md },
  yard: { minHeight: 64, paddingVertical: 10, paddingLeft: spacing.xl, paddingRight: spacing.ms },
  words: { flex: 1 },
  chosen: { backgroundColor: colors.chosenSoft },
  pressed: { backgroundColor: colors.sunken },
})
