/*
 * Heads a lot with its name, its badges and a dotted line of number, yard and sale. The wording of
 * yard, sale and place tag is worked out by lotNumberLine and lotPlaceTag; this component decides
 * what can be pressed and where it leads. Pressing the yard opens either the screen of that yard
 * or, for a lot with a sublot location, an alert about it. When isHidden is set, the highlights
 * beside the name are left out, and the flag is passed on to lotNumberLine, which settles the
 * line's content.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { LotRecord } from '../../lots/lotRecord'
import { RunLights } from '../../lots/RunLights'
import { SaleHighlightBadges } from '../../lots/SaleHighlightBadges'
import { lotNumberText } from '../../lots/lotNumberText'
import { showAlert } from '../../platform/alert'
import { explainSelect } from '../../shell/explainSelect'
import type { Navigator } from '../../shell/Navigator'
import { isTablet } from '../../site/buildSettings'
import type { SiteDefinition } from '../../site/siteDefinition'
import { useAppState } from '../../state/appStateStore'
import { Badge } from '../../ui/Badge'
import { DottedLine } from '../../ui/DottedLine'
import { MarkedWord } from '../../ui/MarkedWord'
import { Text } from '../../ui/Text'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import { useDialog } from '../../ui/useDialog'
import { lotNumberLine, lotPlaceTag } from './facts/lotNumberLine'
import { SubLotLocationModal } from './facts/SubLotLocationModal'
import { useLotShape } from './useLotShape'

interface LotBriefDetailsProps {
  lot: LotRecord
  navigator: Navigator
  /** The reader learns the lot's name and number alone. */
  isHidden?: boolean
}

/** Explanations that are the same on every lot, whatever the service sends. */
const ownHighlights = (site: SiteDefinition) => {
  // The stem shared by title and description keys. On a site with operation centres the
  // description is looked up under this stem plus .description.uk, elsewhere under .description;
  // the title is the same for both.
  const kivo = 'lotdetails.lotInfo.kivoAppIcon'
  const british = site.hasOperationCentres ? '.uk' : ''
  return [
    { code: 'KIVO-LOT', description: i18n.translate(`${kivo}.title`), notes: i18n.translate(`${kivo}.description${british}`) },
    {
      code: 'SITE-WH',
      description: i18n.translate('lotdetails.lotInfo.Wreckhaven.title'),
      notes: i18n.translate('lotdetails.lotInfo.Wreckhaven.description'),
    },
  ]
}

/** Name, number and place of a lot, and what is special about it. */
export function LotBriefDetails({ lot, navigator, isHidden = false }: LotBriefDetailsProps) {
  const site = useAppState((state) => state.siteConfig)
  // The fallback stands outside the selector, which thus returns just what the store holds and no
  // new array on each call. The explanations from ownHighlights are put in front of these when the
  // badges are drawn.
  const saleHighlights = useAppState((state) => state.appData.saleHighLights) ?? []
  // Any of these parts can be missing, and the line below simply leaves out a yard or sale that is
  // empty.
  const { yard, sale, subLotLocation } = lotNumberLine(lot, site, isHidden, isTablet())
  const tag = lotPlaceTag(lot, site)
  const openDialog = useDialog()
  const { isBeside, nameVariant } = useLotShape()

  // A sublot location takes precedence over the yard's screen: if there is one, the press shows it
  // in an alert and does not navigate.
  const showPlace = () => {
    if (!subLotLocation) {
      // The physical yard wins, and the lot's yard number steps in when it is null or undefined.
      // With no physical yard and yard number 7, the screen opens for id 7; with neither number
      // the press does nothing.
      const id = lot.physicalYardNumber ?? lot.yardNumber
      return id ? navigator.push('LOCATIONDETAILS', { id: Number(id) }) : undefined
    }
    // Leads from the alert to a dialog with more about the location.
    const more = {
      text: i18n.translate('more.info'),
      onPress: () => openDialog(<SubLotLocationModal lot={lot} />),
    }
    // OK is there in any case, and the second button joins it only for a lot with sublotFlag. The
    // spread of an empty array adds nothing, so no empty entry reaches the alert.
    const buttons = [{ text: i18n.translate('global.ok') }, ...(lot.sublotFlag ? [more] : [])]
    showAlert(i18n.translate('lotdetails.lotInfo.sublot'), subLotLocation, buttons)
  }

  return (
    <View style={{ gap: isBeside ? 4 : 2 }}>
      <View style={styles.names}>
        <Text variant={nameVariant} heading={2} selectable style={styles.name} {...getTestProperty('lotDescription')}>
          {ordinaryLetters.vehicle(lot.lotDescription ?? '')}
        </Text>
        {!isHidden && (
          // In the middle of the name's first line.
          <View style={{ marginTop: nameVariant === 'heading' ? 2 : 4 }}>
            {site.lotdetails?.staticLotTopview?.runLights ? (
              <RunLights explains data={lot} />
            ) : (
              <SaleHighlightBadges
                onLotPage
                saleIcons={lot.lotIconCodes ?? []}
                saleHighLights={[...ownHighlights(site), ...saleHighlights]}
                siteConfig={site}
              />
            )}
          </View>
        )}
      </View>
      <DottedLine
        badges={[
          lot.isQarvelSelectLot && (
            <Touchable key="select" hitSlop={10} onPress={explainSelect} {...getTestProperty('selectBadge')}>
              <Badge tone="info" icon="check" text={i18n.translate('lotdetails.select.title')} />
            </Touchable>
          ),
          tag && (
            <Touchable key="place" hitSlop={10} onPress={() => showAlert(tag.title, tag.message, [{ text: i18n.translate('global.ok') }])} {...getTestProperty('placeTag')}>
              <Badge tone="neutral" icon="map-marker" text={tag.label} />
            </Touchable>
          ),
        ]}
        testId="briefLotDetails"
      >
        <Text variant="small" color="textMuted" selectable>
          {lotNumberText(lot.lotNumber)}
        </Text>
        {yard && <MarkedWord text={ordinaryLetters.place(yard)} mark="chevron-right" onPress={showPlace} testId="yardLink" />}
        {sale && (
          <Text variant="small" color="textMuted" style={styles.last}>
            {sale}
          </Text>
        )}
      </DottedLine>
    </View>
  )
}

/**
 * The name takes the width that the badges leave. Aligning to the start keeps the badges at the
 * first line when a long name runs over several; centred, they would sink as it grows.
 */
const styles = StyleSheet.create({
  names: { flexDirection: 'row', alignItems: 'flex-start', gap: 6 },
  name: { flex: 1 },
  // A badge has edges of its own.
  last: { marginEnd: -4 },
})
