/*
 * Shows which yards a member has set for automatic delivery, with directions for the driver, and
 * lets the member change them. Two queries, the saved record and the list of yards, must both have
 * data before either the summary or the form can appear. The form edits a draft held above it:
 * each change hands a whole new draft up, and the next render passes it down again. Saving sends
 * that draft through a guarded request, and success drops it and returns to the summary.
 */
import { useQuery } from '@tanstack/react-query'
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { countText } from '../../i18n/countText'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import { showAlert } from '../../platform/alert'
import type { AutomaticDelivery } from '../../services/deliveryRecords'
import { locationsConverter } from '../../services/locationsConverter'
import { secureMds } from '../../services/secureMds'
import { useQueryScope } from '../../shell/useQueryScope'
import { trackingActions } from '../../state/analytics/trackingActions'
import { useAppDispatch, useAppState } from '../../state/appStateStore'
import { snackbarStore } from '../../state/messages/snackbarStore'
import { safeRequest } from '../../state/requests/safeRequest'
import { BrandButton } from '../../ui/BrandButton'
import { BusyWheel } from '../../ui/BusyWheel'
import { Card } from '../../ui/Card'
import { DropdownField } from '../../ui/DropdownField'
import { ErrorState } from '../../ui/ErrorState'
import { FormPage } from '../../ui/form/FormPage'
import { IconButton } from '../../ui/IconButton'
import { MultiSelectList } from '../../ui/MultiSelectList'
import { SecondTapGuard } from '../../ui/SecondTapGuard'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { useYards } from '../search/useYards'

const { translate } = i18n
const QUERY = 'automaticDelivery'
const LONGEST_DIRECTIONS = 255

/** What the member is about to save. */
interface Draft {
  directions: string
  /** Numbers of yards. */
  yards: Readonly<Record<string, boolean>>
}

/**
 * Missing fields become empty text and an empty map, so the form has no undefined values to deal
 * with. Numbers become text keys here: yards 7 and 12 give { '7': true, '12': true }.
 */
const draftOf = ({ deliveryDirections = '', preferredAutoYards }: AutomaticDelivery): Draft => ({
  directions: deliveryDirections,
  yards: Object.fromEntries((preferredAutoYards ?? []).map((yard) => [yard, true])),
})

/**
 * A yard that was ticked and cleared again stays in the map as false, so the filter is what leaves
 * it out. Comparing as numbers puts 9 before 10, where comparing as text would not.
 */
const chosenYards = ({ yards }: Draft) => Object.keys(yards).filter((yard) => yards[yard]).sort((one, other) => Number(one) - Number(other))

/**
 * Both lists are joined to text, which works because they share one order. { '7': true, '12':
 * false } and { '7': true } both give "7" and count as the same.
 */
const isSame = (one: Draft, other: Draft) => one.directions === other.directions && `${chosenYards(one)}` === `${chosenYards(other)}`

/** Has every vehicle that the member wins at some yards delivered, with directions for the driver. */
export function AutomaticDeliveryUK() {
  const memberId = useAppState((state) => state.auth.user?.memberId)
  // What one member has begun to change is not the next one's.
  return <Preferences key={memberId} memberId={memberId} />
}

function Preferences({ memberId }: { memberId: number | undefined }) {
  const dispatch = useAppDispatch()
  const scope = useQueryScope(QUERY)
  // An answer without data becomes an empty record: a query function may not resolve to undefined,
  // and the checks below would take a missing record for one still loading.
  const saved = useQuery({ ...scope, queryFn: async () => (await secureMds.getAutomaticDelivery()).data ?? {} })
  const facilities = useYards()
  // Stays undefined until the yards have arrived, which the error and loading checks below rely
  // on.
  const yards = facilities.data && locationsConverter.getUKLocations(facilities.data.groups)
  // Edits outlive the way back to what is saved, until they are saved themselves.
  const [draft, setDraft] = useState<Draft>()
  const [isEditing, setIsEditing] = useState(false)
  const [isSaving, setIsSaving] = useState(false)

  // The draft comes in as an argument, so the update and the later comparison work on the very
  // same values.
  async function save(edited: Draft) {
    setIsSaving(true)
    dispatch(trackingActions.trackSaveAutomaticDelivery())
    const outcome = await safeRequest({
      kind: QUERY,
      subject: `member:${memberId}`,
      isStillWanted: 'harmless',
      send: () => secureMds.updateAutomaticDelivery(edited.directions, chosenYards(edited)),
      // Reads the record anew and compares it with what was sent. A match counts as done; a
      // difference gives undefined, which leaves the result open instead of calling it refused.
      readAgain: async () => {
        const { data } = await saved.refetch()
        return data && isSame(draftOf(data), edited) ? 'done' : undefined
      },
    })
    // Comes before the outcome is looked at, so that the form can be used again whichever way the
    // request ended.
    setIsSaving(false)
    // Without an outcome there is no message, and the form and its draft stay as they are.
    if (!outcome) return
    // A failure keeps the draft and the form open, so the member can press save again without
    // typing anything twice.
    if (outcome.result !== 'done') return snackbarStore.showError(translate('autoDelivery.saveFailed'))
    // With the draft gone, the next edit starts from the saved record again.
    setDraft(undefined)
    setIsEditing(false)
    snackbarStore.showSuccess(translate('autoDelivery.saveSucess'))
  }

  // Frame for every state of the page, so the explanation stays in place while the content below
  // it changes. The key on the guard mounts a new one whenever the page switches between summary
  // and form.
  const page = (content: ReactNode, foot?: ReactNode) => (
    <FormPage
      foot={
        <>
          {foot}
          <SecondTapGuard key={String(isEditing)} />
        </>
      }
      testId="automaticDelivery"
    >
      <Card>
        <Text variant="subheading">{translate('autoDelivery.autoDelStmt1')}</Text>
        <Text>{translate('autoDelivery.autoDelStmt2')}</Text>
        <Text color="textMuted">{translate('autoDelivery.autoDelStmt3')}</Text>
      </Card>
      {content}
    </FormPage>
  )
  // A failed refresh doesn't hide data that came earlier; the error shows only when something
  // needed is missing. This has to be asked before the loading check, which would otherwise show
  // the wheel for a failed query too.
  if ((saved.isError && !saved.data) || (facilities.isError && !yards)) {
    // Asks for both again, whichever failed. A refetch resolves even when it fails, so the promise
    // can be left alone.
    const retry = () => void Promise.all([saved.refetch(), facilities.refetch()])
    return page(<ErrorState failure={saved.error ?? facilities.error} onRetry={retry} />)
  }
  if (!saved.data || !yards) return page(<BusyWheel />)

  const { data: record } = saved
  if (!isEditing) {
    return page(
      <SavedDelivery record={record} yards={yards} />,
      <BrandButton
        text={translate('autoDelivery.editInfo')}
        onSubmit={() => {
          // Takes up an unfinished draft if there is one. Someone who typed "Gate 4", went back
          // and presses edit again still finds "Gate 4" rather than the saved text.
          setDraft((edited) => edited ?? draftOf(record))
          setIsEditing(true)
        }}
        testId="editDelivery"
      />,
    )
  }
  const edited = draft ?? draftOf(record)
  // Fields and back button are disabled during a save, so what is on screen can't drift from what
  // was sent.
  return page(
    <DeliveryFields draft={edited} yards={yards} onChange={setDraft} disabled={isSaving} />,
    <>
      <BrandButton text={translate('global.save')} busy={isSaving} onSubmit={() => void save(edited)} testId="saveDelivery" />
      <BrandButton kind="quiet" text={translate('global.backButton')} disabled={isSaving} onSubmit={() => setIsEditing(false)} />
    </>,
  )
}

type Yards = ReturnType<typeof locationsConverter.getUKLocations>

const explainDirections = () => showAlert(translate('autoDelivery.deliveryDirections'), translate('autoDelivery.autoDelToolTip'), [{ text: translate('global.ok') }])

/** Nothing, until something was saved. */
function SavedDelivery({ record: { deliveryDirections, preferredAutoYards = [] }, yards }: { record: AutomaticDelivery; yards: Yards }) {
  // Record numbers are compared as text because the yards carry text keys: 7 matches '7'. A number
  // that the list doesn't know adds no name.
  const names = preferredAutoYards.flatMap((number) => yards.find(({ key }) => key === String(number))?.label ?? [])
  // Judged by the names found, so a record without directions whose yards are all unknown shows
  // nothing either.
  if (!deliveryDirections && !names.length) return null
  return (
    <Card>
      <View style={styles.directions}>
        <View style={styles.fill}>
          <Text variant="note" color="textMuted">
            {translate('autoDelivery.deliveryDirections')}
          </Text>
          <Text variant="bodyStrong">{deliveryDirections || '–'}</Text>
        </View>
        <IconButton icon="info" size={20} label={translate('lotdetails.lotInfo.moreInformation')} onPress={explainDirections} testId="explainDirections" />
      </View>
      <View>
        <Text variant="note" color="textMuted">
          {translate('autoDelivery.selecOperationCentre')}
        </Text>
        <Text variant="bodyStrong">{names.map(ordinaryLetters.place).join(', ') || '–'}</Text>
      </View>
    </Card>
  )
}

interface DeliveryFieldsProps {
  draft: Draft
  yards: Yards
  /**
   * Receives the complete new draft, not just the changed field.
   */
  onChange: (draft: Draft) => void
  disabled: boolean
}

/**
 * Keeps only the open state of the list; the values belong to the parent. Pressing a yard flips
 * its entry: a missing one becomes true, the next press makes it false.
 */
function DeliveryFields({ draft, yards, onChange, disabled }: DeliveryFieldsProps) {
  const [isOpen, setIsOpen] = useState(false)
  const toggle = () => setIsOpen(!isOpen)
  // Counts ticked yards, not entries: { '7': true, '12': false } gives 1.
  const { length } = chosenYards(draft)
  return (
    <Card style={styles.fields}>
      <DropdownField
        label={translate('autoDelivery.selecOperationCentre')}
        dropdownText={countText('autoDelivery.operationsSelected', length)}
        onPress={toggle}
        disabled={disabled}
        testId="deliveryYards"
      >
        {isOpen && (
          <MultiSelectList
            data={yards.map(({ key, label }) => ({ key, label: ordinaryLetters.place(label) }))}
            selectedItems={draft.yards}
            onItemPress={(yard) => onChange({ ...draft, yards: { ...draft.yards, [yard]: !draft.yards[yard] } })}
            onClosePress={toggle}
            closeText={translate('autoDelivery.done')}
          />
        )}
      </DropdownField>
      <TextInputField
        label={translate('autoDelivery.deliveryDirections')}
        inputText={draft.directions}
        onChange={(directions) => onChange({ ...draft, directions })}
        editable={!disabled}
        maxLength={LONGEST_DIRECTIONS}
        autoCapitalize="sentences"
        multiline
        numberOfLines={4}
        testId="deliveryDirections"
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  directions: { flexDirection: 'row', alignItems: 'flex-start' },
  fill: { flex: 1 },
  fields: { gap: 20 },
})
