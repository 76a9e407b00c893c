/*
 * A dialog that checks a name, saves the given query under it and closes itself. A faulty name
 * keeps the dialog open with a message at the field; once a save has been answered the dialog
 * closes, whether it succeeded or not, and only success calls `onSaved`.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { i18n } from '../../i18n/i18n'
import { useAppDispatch } from '../../state/appStateStore'
import { BrandButton } from '../../ui/BrandButton'
import { DialogCard } from '../../ui/DialogCard'
import { Text } from '../../ui/Text'
import { TextInputField } from '../../ui/TextInputField'
import { theme } from '../../ui/theme'
import { useCloseDialog } from '../../ui/useDialog'
import { saveSearch } from './saveSearch'
import type { SearchQuery } from './searchQuery'

interface SaveSearchFormProps {
  query: SearchQuery
  onSaved: () => void
}

/**
 * Counted without the blanks around the name: 30 characters pass, 31 are refused.
 */
const LONGEST_NAME = 30

/**
 * Gives the message to show, or undefined for a name that will do. A name of blanks alone counts
 * as empty.
 */
function nameFault(name: string): string | undefined {
  const { length } = name.trim()
  if (!length) return i18n.translate('global.saveSearchInfo')
  return length > LONGEST_NAME ? i18n.translate('SaveSearchTitle.Message') : undefined
}

/** Asks for the name under which the member keeps a search. */
export function SaveSearchForm({ query, onSaved }: SaveSearchFormProps) {
  const close = useCloseDialog()
  const dispatch = useAppDispatch()
  const [name, setName] = useState('')
  const [fault, setFault] = useState<string>()
  const [busy, setBusy] = useState(false)

  // Reached from the button and from the keyboard's submit key alike, so the checks stand here and
  // not at the button.
  async function save() {
    const found = nameFault(name)
    // Set on each attempt, also to undefined, which takes away the message of an earlier one.
    setFault(found)
    // The submit key still works while a save is under way; without `busy` a second press would
    // save twice.
    if (found || busy) return
    setBusy(true)
    // `busy` is not reset afterwards, because the dialog closes in either case.
    if (await dispatch(saveSearch(name, query))) onSaved()
    close()
  }

  return (
    <DialogCard label={i18n.translate('global.saveSearch')} style={styles.card}>
      <Text variant="heading" heading={2}>
        {i18n.translate('global.saveSearch')}
      </Text>
      <TextInputField
        label={i18n.translate('global.saveSearchPlaceholder')}
        inputText={name}
        onChange={setName}
        onSubmitEditing={save}
        error={fault}
        autoFocus
        autoCapitalize="sentences"
        testId="savedSearchName"
      />
      <View style={styles.buttons}>
        <BrandButton text={i18n.translate('global.cancel')} kind="quiet" disabled={busy} onSubmit={close} customContainerStyles={styles.button} />
        <BrandButton text={i18n.translate('global.save')} busy={busy} onSubmit={save} customContainerStyles={styles.button} testId="saveSearch" />
      </View>
    </DialogCard>
  )
}

const { spacing } = theme

const styles = StyleSheet.create({
  card: { gap: spacing.md, padding: spacing.lg },
  buttons: { flexDirection: 'row', gap: spacing.sm },
  button: { flex: 1 },
})
