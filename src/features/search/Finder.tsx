import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { FinderOption } from '../../services/finderDataConverter'
import { navigation } from '../../shell/navigation'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { DropdownField } from '../../ui/DropdownField'
import { SubmitButton } from '../../ui/SubmitButton'
import { theme } from '../../ui/theme'
import {
  choose, choosePlace, fieldsOf, FINDER_FIELDS, getChosen, getLabel, getOptions, getSelection, getTrackingText, getYears, startForm,
  type FinderField, type NearbyPlace,
} from './finderForm'
import { searchActions } from './searchActions'
import { useFinderLists } from './useFinderLists'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    FINDER: {}
  }
}

const ANY = 0

/** Types and categories of vehicles have codes of their own, which may be the same. */
const keyOf = ({ code, typeCode }: FinderOption) => (typeCode ? `${typeCode} ${code}` : code)

/** Finds vehicles by what they are and where they stand. */
export function Finder({ navigator, isTablet }: ScreenProps<'FINDER'> & { isTablet?: boolean }) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  const [form, setForm] = useState(() => startForm(site))
  const { yearFromSelected, yearToSelected } = form
  const isYearWrong = yearFromSelected > yearToSelected
  const [isSubmitted, setSubmitted] = useState(false)
  const lists = useFinderLists(site, form)
  const fields = fieldsOf(site)

  // The quick picks, to which a phone's button leads, stand beside the finder.
  useEffect(() => {
    if (isTablet) navigator.setButtons({ rightButtons: null })
  }, [isTablet, navigator])

  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('FINDER'), [])

  // However fast the presses follow each other, they open and close one picker.
  const isOnTop = () => navigation.isVisible(navigator.screenInstanceID)
  const closePicker = () => {
    if (!isOnTop()) navigator.pop(true)
  }

  function openPlaces(data: readonly FinderOption[], title: string) {
    if (!isOnTop()) return
    const chosen = form.locationCodeSelected
    const yards = {
      isModal: false,
      data,
      keyType: 'description',
      code: 'code',
      preSelectedValue: chosen,
      // A few rows above the chosen one stay in sight.
      rowNumber: Math.max(0, data.findIndex(({ code }) => code === chosen) - 3),
      isSearchAllowed: true,
      rowPressed(_: number, { rowData }: { rowData: FinderOption }) {
        closePicker()
        setForm((current) => choose(current, 'facilities', rowData))
      },
    }
    const places = {
      isModal: false,
      yards,
      nearby: form.nearBySearch ? { zipCode: String(form.nearBySearchZip), milesAway: form.nearBySearchMiles } : undefined,
      nearBySearchApplied(place: NearbyPlace) {
        closePicker()
        setForm((current) => choosePlace(current, place))
      },
    }
    navigator.push('FACILITYOPTIONLIST', places, { title, immediate: true })
  }

  function submit() {
    setSubmitted(true)
    if (isYearWrong) return
    const descriptionOf = (field: FinderField) =>
      getOptions(field, form, lists).find(({ code }) => code === form[FINDER_FIELDS[field].code])?.description ?? ''
    const lastSearch = {
      vehicleTypeDesc: descriptionOf('vehicleTypes'), makeDesc: descriptionOf('makes'), yearFromSelected, yearToSelected,
    }
    dispatch(trackingActions.searchInventoryForTracking({ searchStr: getTrackingText(form) }))
    analyticsUtils.logEventToGoogleAnalytics('FINDER', { fromScreenForAnalytics: 'vehicleFinderSearch' }, {
      tp: String(form.typeCodeSelected), yr: `${yearFromSelected}-${yearToSelected}`,
      mk: String(form.makeCodeSelected), md: String(form.modelCodeSelected), lc: String(form.locationCodeSelected),
    })
    dispatch(searchActions.constructAndSetSearchQuery(getSelection(form), lastSearch))
    navigator.push('SEARCH')
  }

  function drawField(field: FinderField) {
    const found = getOptions(field, form, lists)
    const any = { code: ANY, description: i18n.translate('finder.form.anyLabel').toUpperCase() }
    const options = field === 'vehicleTypes' ? found : [any, ...found]
    const label = i18n.translate(FINDER_FIELDS[field].title)
    const shown = { label, dropdownText: getLabel(field, form, found, site), testId: `finder_${field}` }
    // A place may also be a postcode and the way around it.
    if (field === 'facilities') return <DropdownField key={field} {...shown} onPress={() => openPlaces(options, label)} />
    return (
      <DropdownField
        key={field}
        {...shown}
        disabled={found.length === 0}
        options={options.map((option) => ({ key: keyOf(option), text: option.description }))}
        chosen={keyOf(getChosen(field, form, found) ?? any)}
        onChoose={(key) => {
          const chosen = options.find((option) => keyOf(option) === key)
          if (chosen) setForm((current) => choose(current, field, chosen))
        }}
      />
    )
  }

  const years = getYears(site).map((year) => ({ key: year, text: String(year) }))
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        {drawField('vehicleTypes')}
        <View style={styles.years}>
          <View style={styles.year}>
            <DropdownField
              label={i18n.translate('finder.form.year')}
              chosen={yearFromSelected}
              error={isSubmitted && isYearWrong ? i18n.translate('finder.form.yearValidation') : undefined}
              options={years}
              onChoose={(year) => setForm({ ...form, yearFromSelected: year })}
              testId="finder_yearFrom"
            />
          </View>
          <View style={styles.year}>
            <DropdownField
              label={i18n.translate('global.to')}
              chosen={yearToSelected}
              options={years}
              onChoose={(year) => setForm({ ...form, yearToSelected: year })}
              testId="finder_yearTo"
            />
          </View>
        </View>
        {fields.map(drawField)}
        <SubmitButton displayText={i18n.translate('finder.form.submit')} onSubmit={submit} testId="searchSubmitButton" />
      </ScrollView>
      <TooltipOverlay page="finder" />
    </View>
  )
}

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  form: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', gap: spacing.md, padding: spacing.md },
  years: { flexDirection: 'row', gap: spacing.md },
  year: { flex: 1 },
})
