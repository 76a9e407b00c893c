/*
 * Lays out the member's record as read-only cards, with a note on who changes the address. The
 * record comes from useMemberRecord, and contactCards turns it into fact lists or titled address
 * lines, using the `places` lookups to put names to country and region codes. Country names depend
 * on countryStore, which the page asks to load on mount. The observer wrapper redraws the page
 * when observable state read during its render changes.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { fillText } from '../../i18n/fillText'
import { i18n } from '../../i18n/i18n'
import { inOwnOrder } from '../../i18n/inOwnOrder'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { openLink } from '../../platform/openLink'
import type { SiteDefinition } from '../../site/siteDefinition'
import { siteRegistry } from '../../site/siteRegistry'
import { useAppState } from '../../state/appStateStore'
import { countryStore } from '../../state/site/countryStore'
import { Card } from '../../ui/Card'
import { FactLines } from '../../ui/FactLines'
import { FormPage } from '../../ui/form/FormPage'
import { Sentence } from '../../ui/Sentence'
import { Skeleton } from '../../ui/Skeleton'
import { Text } from '../../ui/Text'
import { theme } from '../../ui/theme'
import regionNames from '../live/places/regionNames.json'
import { contactCards, type PlaceNames } from './contactCards'
import { useMemberRecord } from './useMemberRecord'

/**
 * Typed with undefined so that a key without an entry has to be handled, as `region` does below.
 */
const REGIONS: Readonly<Record<string, string | undefined>> = regionNames

/** In ordinary letters as it was sent; a translation chose its own: "США", "EE. UU." */
function nameAsRead(sent: string): string {
  // An unchanged string counts as untranslated, so a translation that equals the sent text has its
  // letters adjusted too.
  const known = i18n.trServiceData(sent)
  return known === sent ? ordinaryLetters.place(sent) : known
}

/** Britain and the United States bear the names of their sites. */
function countryName(code = ''): string {
  // Only these two codes find a site; another code, or the empty default, gives undefined and goes
  // on to the country list.
  const site = { GBR: siteRegistry.siteCodes.UK, USA: siteRegistry.siteCodes.US }[code]
  if (site?.defaultCountryName) return nameAsRead(site.defaultCountryName)
  const entry = countryStore.getCountriesList().find((country) => country.code === code)
  // An unknown code, or a list not loaded yet, shows the bare code: "FRA" stays "FRA" until an
  // entry for it exists.
  return entry ? nameAsRead(entry.description) : code
}

const places: PlaceNames = {
  country: countryName,
  // The key is the region code followed directly by the country code: "ON" and "CAN" look up
  // "ONCAN". Without an entry, "ON" itself goes to regionName.
  region: (code = '', country = '') => i18n.regionName(REGIONS[code + country] ?? code),
}

/** What the services keep of the member. Nothing can be changed here: the note says who does it. */
export const ContactInfo = observer(function ContactInfo() {
  const site = useAppState((state) => state.siteConfig)
  const { member, isPending } = useMemberRecord()
  useEffect(() => countryStore.loadIfMissing(), [])
  // Without details both names are undefined, and the title joins to an empty string.
  const { firstName, lastName } = member.details ?? {}
  // While the record is pending, two cards are followed by the skeleton and three are not.
  const cards = contactCards(member, site, places)
  // A first card with the id "short" removes both the title and the address note. With no cards
  // this is false, so both stay.
  const isShort = cards[0]?.id === 'short'
  return (
    <FormPage testId="contactInfo">
      {!isShort && (
        <Text variant="title" heading={1}>
          {[firstName, lastName].filter(Boolean).join(' ')}
        </Text>
      )}
      {cards.map((card) =>
        'facts' in card ? (
          <FactLines key={card.id} facts={card.facts} />
        ) : (
          <Card key={card.id} style={styles.address}>
            <Text variant="note" color="textMuted">
              {card.title}
            </Text>
            <Text variant="label" selectable style={styles.lines}>
              {card.lines.join('\n')}
            </Text>
          </Card>
        ),
      )}
      {isPending && cards.length < 3 && <Skeleton style={styles.skeleton} />}
      {!isShort && <AddressNote site={site} />}
    </FormPage>
  )
})

/** Who changes the address, where a desk does. */
function AddressNote({ site: { isGlobalStack, asksBusinessesForLicence, countryCode } }: { site: SiteDefinition }) {
  if (isGlobalStack) return null
  const address = i18n.translateIfKnown(`accountInfo.email_${countryCode}`)
  // The key ends in the site's country code. An unknown text stays empty and skips inOwnOrder.
  const phone = i18n.translateIfKnown(`accountInfo.contactInfo_${countryCode}`)
  return (
    <View style={styles.note}>
      <Sentence
        variant="small"
        color="textMuted"
        text={fillText('accountInfo.changeAddress', { phone: phone && inOwnOrder(phone) })}
        gaps={{
          department: {
            text: i18n.translate(asksBusinessesForLicence ? 'contact.memberLicenseDepartment' : 'contact.memberServices'),
            onPress: () => void openLink(`mailto:${address}`),
            isStrong: true,
          },
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  address: { gap: 0, paddingVertical: theme.spacing.ms },
  note: { paddingVertical: theme.spacing.xs },
  lines: { fontSize: 15, lineHeight: 22 },
  skeleton: { height: 120, borderRadius: theme.radii.card },
})
