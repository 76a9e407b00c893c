/*
 * Lets a newcomer choose between a private person and a business, drawn as two radio boxes. The
 * choice is held by the caller: a press calls `onChoose`, and `chosen` comes back to mark the box.
 * The business box also has an info button, whose alert depends on whether the site asks
 * businesses for a licence.
 */
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import { labelled } from '../../../i18n/labelled'
import type { TextKey } from '../../../i18n/textKey'
import { showAlert } from '../../../platform/alert'
import { useAppState } from '../../../state/appStateStore'
import { openWebLink } from '../../../state/site/openWebLink'
import { fieldBox, FieldFrame } from '../../../ui/FieldFrame'
import { IconButton } from '../../../ui/IconButton'
import { RadioIcon } from '../../../ui/RadioIcon'
import { Text } from '../../../ui/Text'
import { theme } from '../../../ui/theme'
import { Touchable } from '../../../ui/Touchable'
import type { AccountAnswers } from './accountAnswers'

/**
 * Taken from the form's answers, so the values here cannot drift from what the form accepts.
 */
type AccountType = AccountAnswers['companyFlag']

/**
 * Also the order on the screen.
 */
const TYPES: readonly [AccountType, textKey: TextKey][] = [
  ['N', 'registration.step1.userType.individual'],
  ['Y', 'registration.step1.userType.business'],
]

/** So many letters have room in half a phone. */
const SHORT = 10

/** A person or a business, with a word on what businesses need. */
export function AccountTypeChoice({ chosen, onChoose }: { chosen: AccountType; onChoose: (type: AccountType) => void }) {
  const asksForLicence = useAppState((state) => state.siteConfig.asksBusinessesForLicence)
  // Just the language without the region: "en-US" gives "en". Undefined while no language is set.
  const lang = useAppState((state) => state.settings.userLanguageCode?.split('-')[0])
  const label = i18n.translate('registration.step1.userType')

  // The link to the licensing help is added only where the site asks for a licence; elsewhere the
  // alert has the one button to close it.
  function explainBusiness() {
    const learnMore = { text: i18n.translate('global.helpWithLicensing'), onPress: () => openWebLink('licensingRequirements', { lang }) }
    showAlert(
      i18n.translate('registration.step1.userType.business'),
      i18n.translate(`registration.step1.userType.business.alert.${asksForLicence ? 'RUDAVA' : 'ZURIZE'}`),
      [{ text: i18n.translate('global.ok') }, ...(asksForLicence ? [learnMore] : [])],
    )
  }

  // Both must fit, or neither box is halved: labels of 10 and 8 letters share the row evenly,
  // while 10 and 11 leave both at their own width.
  const areShort = TYPES.every(([, textKey]) => i18n.translate(textKey).length <= SHORT)
  return (
    <FieldFrame label={label}>
      <View role="radiogroup" aria-label={label} style={styles.choice}>
        {TYPES.map(([type, textKey]) => {
          // The info button stands next to the touchable, not inside it, so asking for the
          // explanation does not choose the business type.
          const isChosen = type === chosen
          return (
            <View key={type} style={[fieldBox.box, styles.box, areShort && styles.half, isChosen && styles.chosen]}>
              <Touchable role="radio" aria-checked={isChosen} onPress={() => onChoose(type)} style={[styles.press, type === 'Y' && styles.besideSign]} testID={`radioButton_userType_${type}`}>
                <RadioIcon chosen={isChosen} />
                <Text variant={isChosen ? 'bodyStrong' : 'body'}>{i18n.translate(textKey)}</Text>
              </Touchable>
              {type === 'Y' && (
                <IconButton
                  icon="info"
                  size={20}
                  color={theme.colors.textMuted}
                  label={labelled(i18n.translate('lotdetails.lotInfo.moreInformation'), i18n.translate(textKey))}
                  onPress={explainBusiness}
                  style={styles.sign}
                  testId="businessInfo"
                />
              )}
            </View>
          )
        })}
      </View>
    </FieldFrame>
  )
}

const { colors, spacing } = theme

/**
 * With `half`, both boxes start from nothing and grow alike, which makes them equally wide. The
 * inset shadow thickens the chosen box's border without changing its size, so nothing moves when
 * the choice changes.
 */
const styles = StyleSheet.create({
  choice: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.ms },
  // As wide as its words where they are long: in some languages the two stand under each other.
  box: { flexGrow: 1, minWidth: 150, paddingHorizontal: 0, gap: 0 },
  half: { flexBasis: 0 },
  chosen: { borderColor: colors.chosen, boxShadow: `inset 0 0 0 1px ${colors.chosen}`, backgroundColor: colors.chosenSoft },
  press: { flexGrow: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
  besideSign: { paddingRight: 0 },
  sign: { marginLeft: -spacing.sm },
})
