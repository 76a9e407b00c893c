/*
 * Holds the answers of the vehicle finder in one `form` object and turns them into a search. The
 * functions of `finderForm` give the fields, options and labels for that object, and
 * `useFinderLists` the lists behind them, so a choice replaces the whole form and the rest is
 * worked out again. `submit` checks the years, records the search, puts the query into the store
 * and then opens the results.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { FinderOption } from '../../services/finderDataConverter'
import type { ScreenProps } from '../../shell/screenProperties'
import { TooltipOverlay } from '../../shell/tooltips/TooltipOverlay'
import { analyticsUtils } from '../../state/analytics/analyticsUtils'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { DropdownField } from '../../ui/DropdownField'
import { Foot } from '../../ui/Foot'
import { theme } from '../../ui/theme'
import {
  choose, choosePlace, fieldsOf, FINDER_FIELDS, getChosen, getLabel, getOptions, getSelection, getTrackingText, getYears, keyOf, startForm,
  type FinderField, type NearbyPlace,
} from './finderForm'
import { searchActions } from './searchActions'
import { PlaceField } from './PlaceField'
import { useFinderLists } from './useFinderLists'
import { VehicleTypes } from './VehicleTypes'

/**
 * Stands for no choice: it is matched when a dropdown is set back to "any", and taken when the
 * place is chosen without a yard.
 */
const ANY_OPTION: FinderOption = { code: 0, description: '' }

/** Finds vehicles by what they are and where they stand. */
export function Finder({ navigator, isTablet }: ScreenProps<'FINDER'> & { isTablet?: boolean }) {
  const dispatch = useAppDispatch()
  const site = useAppState((state) => state.siteConfig)
  // Passed as a function, so that the form is built once and not at every render.
  const [form, setForm] = useState(() => startForm(site))
  const { yearFromSelected, yearToSelected } = form
  /** Stands first, so that the choice that holds from the start is in sight. */
  const isUsual = ({ code }: FinderOption) => code === startForm(site).typeCodeSelected
  // Equal years are in order: 2015 to 2015 passes, 2016 to 2015 does not.
  const isYearWrong = yearFromSelected > yearToSelected
  // Holds back the error about the years until the first attempt. From then on it comes and goes
  // as the years change, because `isYearWrong` is worked out at each render.
  const [isSubmitted, setSubmitted] = useState(false)
  const lists = useFinderLists(site, form)
  const fields = fieldsOf(site)

  // The quick picks, to which a phone's button leads, stand beside the finder.
  useEffect(() => {
    // `null` takes the buttons on the right away; on a phone they are left alone.
    if (isTablet) navigator.setButtons({ rightButtons: null })
  }, [isTablet, navigator])

  // Without dependencies the opening is logged once for a mounted finder, however often the form
  // changes.
  useEffect(() => analyticsUtils.logEventToGoogleAnalytics('FINDER'), [])

  function submit() {
    // Must come before the check, since a wrong year ends the method there and the error shows
    // only once this is set.
    setSubmitted(true)
    if (isYearWrong) return
    // The form holds codes, while the last search also needs words. A code that is not among the
    // options, such as that of "any", gives an empty text.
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
    // `push` passes no query along, so the store must have it before the results open.
    dispatch(searchActions.constructAndSetSearchQuery(getSelection(form), lastSearch))
    navigator.push('SEARCH')
  }

  function drawField(field: FinderField) {
    const found = getOptions(field, form, lists)
    const label = i18n.translate(FINDER_FIELDS[field].title)
    const chosen = getLabel(field, form, found, site)
    // The text may be a service's description or one made by the app, such as a label for "any".
    // Only a description found among the options has its capitals changed.
    const isOption = found.some(({ description }) => description === chosen)
    const text = isOption ? nameOf(field, chosen) : chosen
    const testId = `finder_${field}`
    if (field === 'facilities') {
      const places = {
        yards: found,
        chosen: form.locationCodeSelected,
        nearby: form.nearBySearch ? { zipCode: String(form.nearBySearchZip), milesAway: form.nearBySearchMiles } : undefined,
        // Called without a yard it chooses "any". The update starts from the current form, so it
        // still fits when the choice comes from another screen, some time after this render.
        onChoose: (yard = ANY_OPTION) => setForm((current) => choose(current, 'facilities', yard)),
        nearBySearchApplied: (place: NearbyPlace) => setForm((current) => choosePlace(current, place)),
      }
      return <PlaceField key={field} navigator={navigator} label={label} text={text} places={places} opensHere={isTablet} testId={testId} />
    }
    const any = i18n.translate('finder.form.anyLabel')
    return (
      <DropdownField
        key={field}
        label={label}
        dropdownText={text}
        testId={testId}
        disabled={found.length === 0}
        options={[{ key: 0, text: any }, ...found.map((option) => ({ key: keyOf(option), text: nameOf(field, option.description) }))]}
        chosen={keyOf(getChosen(field, form, found) ?? ANY_OPTION)}
        onChoose={(key) => {
          // The dropdown gives back a key, so the option is looked up again, with "any" among
          // them. An unknown key changes nothing.
          const option = [ANY_OPTION, ...found].find((each) => keyOf(each) === key)
          if (option) setForm((current) => choose(current, field, option))
        }}
      />
    )
  }

  const years = getYears(site).map((year) => ({ key: year, text: String(year) }))
  // The usual type stands there before the others are known.
  const known = getOptions('vehicleTypes', form, lists).sort((one, other) => Number(isUsual(other)) - Number(isUsual(one)))
  // While the list is empty, one type is made from the form's own code and label, so that the
  // picker has something to show as chosen.
  const types = known.length ? known : [{ code: form.typeCodeSelected, description: getLabel('vehicleTypes', form, known, site) }]
  // Made once and placed by device: at the end of the scrolled form on a tablet, in the fixed foot
  // on a phone.
  const button = <BrandButton text={i18n.translate('finder.form.submit')} onSubmit={submit} testId="searchSubmitButton" />
  // Rests on the order that `fieldsOf` gives: the first two are drawn above the years and the rest
  // below. A field put in front of them would move the model under the years.
  const [make, model, ...others] = fields
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
        <VehicleTypes
          types={types}
          chosen={known.length ? getChosen('vehicleTypes', form, types) : types[0]}
          onChoose={(type) => setForm((current) => choose(current, 'vehicleTypes', type))}
        />
        {[make, model].map(drawField)}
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
        {others.map(drawField)}
        {isTablet && button}
      </ScrollView>
      {!isTablet && <Foot>{button}</Foot>}
      <TooltipOverlay page="finder" />
    </View>
  )
}

/** The services write in capitals. */
const nameOf = (field: FinderField, description: string) =>
  field === 'makes' || field === 'models' ? ordinaryLetters.vehicle(description) : field === 'facilities' ? ordinaryLetters.place(description) : ordinaryLetters.phrase(description)

const { colors, spacing } = theme

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  form: { width: '100%', maxWidth: theme.readableWidth, alignSelf: 'center', gap: 20, padding: spacing.md },
  years: { flexDirection: 'row', gap: spacing.ms },
  year: { flex: 1 },
})
