/*
 * Edits the plan of a visit as one single field of the form. Each control works out a whole next
 * plan through `visitPlan` and hands it to the form, which gives it back at the next render; only
 * the open or closed sheet is state of its own. The lots that were won decide how a line looks: a
 * known number is shown as its lot, another as a text field.
 */
import { useContext, useImperativeHandle, useRef, useState } from 'react'
import { useController, type Control } from 'react-hook-form'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../../i18n/i18n'
import type { LotListItem } from '../../../services/lotListRecords'
import type { VisitReason } from '../../../services/ycsService'
import { BrandButton } from '../../../ui/BrandButton'
import { Card } from '../../../ui/Card'
import { DropdownField } from '../../../ui/DropdownField'
import { bringIntoSight } from '../../../ui/form/bringIntoSight'
import { FormScroll } from '../../../ui/form/FormScroll'
import { IconButton } from '../../../ui/IconButton'
import { Text } from '../../../ui/Text'
import { TextInputField } from '../../../ui/TextInputField'
import { theme } from '../../../ui/theme'
import { getTestProperty } from '../../../ui/uiUtils'
import { ReasonField } from './ReasonField'
import { useWonLots } from './useWonLots'
import { virtualqValidations } from './virtualqValidations'
import { MOST_LOTS, visitPlan, type VisitPlan } from './visitPlan'
import type { VisitAnswers } from './walkInRequest'
import { WonLotLine } from './WonLotLine'
import { WonLotsSheet } from './WonLotsSheet'

const { translate } = i18n

/**
 * Runs from 1 up to `MOST_LOTS`: index 0 gives key 1, so a count of zero cannot be chosen.
 */
const COUNTS = Array.from({ length: MOST_LOTS }, (_, index) => ({ key: index + 1, text: String(index + 1) }))

interface PlanFieldProps {
  control: Control<VisitAnswers>
  /**
   * Offered twice: for the visit as a whole, and for each lot when there are several.
   */
  reasons: readonly VisitReason[]
}

/** What the visit is for: its reasons, the lots, and what is different for one of them. */
export function PlanField({ control, reasons }: PlanFieldProps) {
  // One rule validates the whole plan. Its message is shown at the reasons of the visit, and only
  // while none is chosen there.
  const { field, fieldState } = useController({ control, name: 'plan', rules: { validate: virtualqValidations.plan } })
  const plan: VisitPlan = field.value
  // Expects a complete plan, not a part of one: it takes the place of the earlier value.
  const change = (next: VisitPlan) => field.onChange(next)
  const [isPicking, setPicking] = useState(false)
  const page = useContext(FormScroll)
  const place = useRef<View>(null)
  // The form focuses a field through its ref when validation fails. This field is a group without
  // one input to focus, so its `focus` scrolls the group into sight instead. `place.current` is
  // read only at that moment, when the view is mounted.
  useImperativeHandle(field.ref, () => ({ focus: () => bringIntoSight(place.current, page) }))
  const { data: won } = useWonLots(false)
  // A single lot gets no reasons of its own to choose; from two on, each line has its own chips.
  const hasSeveral = plan.lots.length > 1
  return (
    <View ref={place}>
      <Card title={translate('virtualQ.reasonForVisit')} style={styles.rows}>
        <ReasonField
          label={translate('virtualQ.reasonLabel')}
          reasons={reasons}
          chosen={plan.reasons}
          onToggle={(code) => change(visitPlan.toggleReason(plan, code))}
          error={plan.reasons.length ? undefined : fieldState.error?.message}
          testId="visitReasons"
        />
        <View style={styles.count}>
          <View style={styles.grow}>
            <DropdownField
              label={translate('virtualQ.lotCount')}
              options={COUNTS}
              chosen={plan.lots.length}
              onChoose={(count) => change(visitPlan.withCount(plan, count))}
              testId="lotCount"
            />
          </View>
          <BrandButton text={translate('virtualQ.selectLots')} kind="quiet" onSubmit={() => setPicking(true)} customContainerStyles={styles.beside} testId="selectLots" />
        </View>
        <Text variant="note" color="textMuted">
          {translate('virtualQ.fasterService')}
        </Text>
        {plan.lots.map(({ lotNumber }, index) => {
          // The error of a line waits until the visit has a reason. With PICKUP chosen for the
          // visit and nothing left for the second of two lots, only that second line complains;
          // with no reason at all, the visit's own field is the place for it.
          const ofLot = visitPlan.reasonsOf(plan, index)
          // The plan keeps numbers as text, hence the conversion. Until the won lots are loaded
          // nothing is known and a text field stands here; a number typed in full that matches a
          // won lot turns into that lot as well.
          const known = won?.find((lot) => String(lot.lotNumber) === lotNumber)
          // Keyed by place, not by number: a key that changed with each typed digit would mount
          // the field anew and lose its focus.
          return (
            <View key={index} style={styles.lot}>
              {known ? (
                <ChosenLot lot={known} onRemove={() => change(visitPlan.togglePicked(plan, lotNumber))} />
              ) : (
                <TextInputField
                  label={`${translate('virtualQ.lotNumber')} ${index + 1}`}
                  placeholder={translate('virtualQ.lotNumber')}
                  inputText={lotNumber}
                  onChange={(typed) => change(visitPlan.writeLotNumber(plan, index, typed))}
                  keyboardType="number-pad"
                  maxLength={8}
                  testId={`lotNumber${index + 1}`}
                />
              )}
              {hasSeveral && (
                <ReasonField
                  reasons={reasons}
                  chosen={ofLot}
                  onToggle={(code) => change(visitPlan.toggleLotReason(plan, index, code))}
                  error={plan.reasons.length && !ofLot.length ? translate('virtualQ.minReason') : undefined}
                  testId={`lotReasons${index + 1}`}
                />
              )}
            </View>
          )
        })}
      </Card>
      {isPicking && <WonLotsSheet plan={plan} onToggle={(lotNumber) => change(visitPlan.togglePicked(plan, lotNumber))} onClose={() => setPicking(false)} />}
    </View>
  )
}

/** One that was picked among those won: nobody has to know it by its number. */
const ChosenLot = ({ lot, onRemove }: { lot: LotListItem; onRemove: () => void }) => (
  <View style={styles.chosen} {...getTestProperty(`chosenLot_${lot.lotNumber}`)}>
    <View style={styles.grow}>
      <WonLotLine lot={lot} />
    </View>
    <IconButton icon="close" color={theme.colors.textMuted} label={translate('global.remove')} onPress={onRemove} />
  </View>
)

const { spacing } = theme

const styles = StyleSheet.create({
  rows: { gap: 20 },
  count: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: spacing.ms },
  /** Its name needs the room; a long button goes below. */
  grow: { flexGrow: 1, flexBasis: 140 },
  beside: { minHeight: 52 },
  lot: { gap: spacing.ms },
  chosen: { flexDirection: 'row', alignItems: 'center' },
})
