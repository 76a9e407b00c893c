/*
 * Holds a choice of region and language and hands it to `applyRegion`. The same two rows appear in
 * three settings: bare as part of a page, in a dialog card that can be cancelled, or on a full
 * page without Cancel. In the bare form each pick is applied at once; in the other two it stays in
 * local state until OK. The labels follow the language picked here, even before it is applied.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { deviceLocale } from '../platform/deviceLocale'
import { useAppState } from '../state/appStateStore'
import { BrandButton } from '../ui/BrandButton'
import { DialogCard } from '../ui/DialogCard'
import { LineItem } from '../ui/LineItem'
import { OptionPicker } from '../ui/OptionPicker'
import { Text } from '../ui/Text'
import { theme } from '../ui/theme'
import { applyRegion } from './applyRegion'
import { languageOption, proposeRegion, sitesOnOffer } from './regionChoice'
import { RegionPage } from './RegionPage'
import { useTextsOf } from './useTextsOf'

interface RegionSettingsProps {
  /** With OK, which applies the choice; as part of a page each choice applies at once. */
  isModal?: boolean
  /** Without it the card is a page that has no Cancel: a region has to be chosen. */
  handleCancel?: () => void
  /**
   * Only passed on to `applyRegion`.
   */
  restartsAlways?: boolean
}

/** Lets the user choose the region whose vehicles are shown, and the language. */
export function RegionSettings({ isModal, handleCancel, restartsAlways }: RegionSettingsProps) {
  const sites = sitesOnOffer()
  const currentSite = useAppState((state) => state.siteConfig.siteCode)
  const currentLanguage = useAppState((state) => state.settings.userLanguageCode)
  // Worked out once, on the first render, so the proposal can't change while the user is choosing.
  const [proposed] = useState(() => proposeRegion(deviceLocale()))
  // The proposal also steps in when the current region is no longer among those on offer.
  const [site, setSite] = useState(() => sites.find(({ siteCode }) => siteCode === currentSite) ?? proposed.site)
  // The saved language comes first, then the region's default if a region was already set, then
  // the proposed language. `||` lets an empty code fall through to the next one.
  const [languageCode, setLanguageCode] = useState(currentLanguage || (currentSite ? site.defaultlanguageCode : proposed.languageCode) || 'en-US')
  const [choosing, setChoosing] = useState<'region' | 'language'>()
  const [busy, setBusy] = useState(false)

  const languages = site.availableLanguages ?? []
  const language = languageOption(site, languageCode)
  const { text, country } = useTextsOf(language)

  // Takes the choice as arguments because `choose` calls it right after setting the state, when
  // `site` and `languageCode` here still hold the previous values.
  async function apply(chosen: typeof site, language: string) {
    setBusy(true)
    // `handleCancel` doubles as the way to close; on the page without Cancel it is undefined.
    await applyRegion({ siteCode: chosen.siteCode!, languageCode: language }, { close: handleCancel, restartsAlways })
    setBusy(false)
  }

  function choose(nextSite: typeof site, nextLanguage: string) {
    setSite(nextSite)
    setLanguageCode(nextLanguage)
    if (!isModal) void apply(nextSite, nextLanguage)
  }

  const pickers = {
    region: {
      title: text('settings.vehicleSource'),
      options: sites.map(({ siteCode, countryName }) => ({ key: siteCode!, text: country(countryName) })),
      chosen: site.siteCode,
      onChoose(code: string) {
        // Always found, as the codes on offer come from this same list.
        const picked = sites.find(({ siteCode }) => siteCode === code)!
        // A new region brings its own default language, since the one chosen before may not exist
        // there. Choosing a language, below, leaves the region as it is.
        choose(picked, picked.defaultlanguageCode!)
      },
    },
    language: {
      title: text('settings.language'),
      options: languages.map((each) => ({ key: each.languageCode, text: each.languageName })),
      chosen: language.languageCode,
      onChoose: (code: string) => choose(site, code),
    },
  }
  // Undefined while neither row has been pressed, and then no picker is drawn.
  const picker = choosing && pickers[choosing]

  // The picker is part of the rows, so all three forms have it; the border is only for the two
  // with OK.
  const rows = (
    <View style={isModal && styles.rows}>
      <LineItem
        text={text('settings.vehicleSource')}
        value={country(site.countryName)}
        onPress={() => setChoosing('region')}
        testId="vehicleRegion"
      />
      <View style={styles.line} />
      <LineItem text={text('settings.language')} value={language.languageName} onPress={() => setChoosing('language')} testId="language" />
      {picker && <OptionPicker {...picker} onClose={() => setChoosing(undefined)} />}
    </View>
  )
  if (!isModal) return rows

  const title = text('home.changeregion')
  const choice = (
    <>
      <Text variant={handleCancel ? 'heading' : 'title'} heading={1}>
        {title}
      </Text>
      {rows}
      <View style={styles.buttons}>
        <BrandButton
          text={text('global.ok')}
          busy={busy}
          onSubmit={() => apply(site, languageCode)}
          testId="applyRegion"
        />
        {handleCancel && (
          <BrandButton kind="quiet" text={text('global.cancel')} onSubmit={handleCancel} disabled={busy} testId="cancelRegion" />
        )}
      </View>
    </>
  )
  // No way to cancel means that a region must be chosen, so the choice fills a page instead of a
  // card.
  if (!handleCancel) return <RegionPage label={title}>{choice}</RegionPage>
  return (
    <DialogCard label={title} style={styles.card}>
      {choice}
    </DialogCard>
  )
}

const styles = StyleSheet.create({
  rows: { borderRadius: theme.radii.control, borderWidth: 1, borderColor: theme.colors.border, overflow: 'hidden' },
  line: { height: 1, backgroundColor: theme.colors.border },
  card: { gap: theme.spacing.md, padding: theme.spacing.lg },
  buttons: { gap: theme.spacing.sm },
})
