/*
 * Draws a small card for an introduction slide from the application's own rows, filled with
 * example lots. `IntroPicture` finds a function in `PICTURES` by the slide's key and calls it
 * while rendering, so texts and sites are read then and not when the module loads. The card is
 * hidden from screen readers and takes no touches, so its button and rows are only to be looked
 * at.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { lotNumberText } from '../../lots/lotNumberText'
import { sitesOnOffer } from '../../shell/regionChoice'
import { BrandButton } from '../../ui/BrandButton'
import { Card } from '../../ui/Card'
import { Icon } from '../../ui/Icon'
import { LineItem } from '../../ui/LineItem'
import { LotRow } from '../../ui/LotRow'
import { RoomWidth } from '../../ui/roomWidth'
import { Standing } from '../../ui/Standing'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import type { IntroSlide } from './introSlides'

const { translate } = i18n

const Star = () => (
  <View style={styles.star}>
    <Icon name="star" color={theme.colors.chosen} />
  </View>
)

/**
 * The slides share these lots, so a vehicle keeps its name and amount from one to the next. The
 * number is also the React key in `lots`, so it has to differ for each entry.
 */
const LOTS = [
  { title: '2021 Toyota Corolla SE', number: '41218765', amount: '$8,250' },
  { title: '2019 Ford F150 XLT', number: '41216011', amount: '$12,400' },
]

const lots = () =>
  LOTS.map(({ title, number, amount }) => (
    <LotRow key={number} title={title} facts={[lotNumberText(number)]} amount={{ text: amount }} corner={<Star />} />
  ))

/** A piece of the application for each slide, drawn with its own parts. */
const PICTURES: Record<IntroSlide['key'], () => React.ReactNode> = {
  // The first four sites in the order of `sitesOnOffer`; fewer make a shorter card. The country
  // name is also the key, so the names shown together have to differ.
  welcome1: () =>
    sitesOnOffer()
      .slice(0, 4)
      .map(({ countryName = '' }) => <LineItem key={countryName} icon="map-marker" text={i18n.trServiceData(countryName)} />),
  welcome2: () => (
    <>
      <LotRow
        title={LOTS[0].title}
        facts={[lotNumberText(LOTS[0].number)]}
        standing={{ text: translate('bidStatus.B'), tone: 'success' }}
        timeLeft="2m"
        amount={{ text: LOTS[0].amount, name: translate('global.currentBid') }}
      />
      <View style={styles.foot}>
        <BrandButton text={translate('global.increaseBid')} />
      </View>
    </>
  ),
  welcome3: lots,
  welcome4: () => (
    <View style={styles.message}>
      <Icon name="bell" color={theme.colors.chosen} />
      <View style={styles.words}>
        <Text variant="label">{LOTS[1].title}</Text>
        <Standing text={translate('bidStatus.C')} tone="danger" note="1h 20m" />
      </View>
    </View>
  ),
}

/**
 * The width of 320 is given, not measured from the screen, while the card itself may be up to 340
 * wide.
 */
export const IntroPicture = ({ slide }: { slide: IntroSlide }) => (
  <View aria-hidden style={styles.picture}>
    <RoomWidth value={320}>
      <Card lines style={styles.card}>
        {PICTURES[slide.key]()}
      </Card>
    </RoomWidth>
  </View>
)

const { spacing } = theme

/**
 * Both `picture` and `card` may shrink, and the card hides its overflow: rows that no longer fit
 * are cut at its edge and do not run over what follows.
 */
const styles = StyleSheet.create({
  // Where a screen is low, the words keep their room and the card ends earlier.
  picture: { flexShrink: 1, width: '100%', maxWidth: 340, pointerEvents: 'none' },
  card: { flexShrink: 1, overflow: 'hidden', ...theme.shadows.middle },
  star: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  foot: { padding: spacing.md, paddingTop: 0 },
  message: { flexDirection: 'row', alignItems: 'center', gap: spacing.ms, padding: spacing.md },
  words: { flex: 1, gap: 2 },
})
