/*
 * Shows the first request of the alert queue as a dialog above the screens and nothing when the
 * queue is empty. Buttons, the back action and a touch beside the dialog all end in
 * `alertQueue.close`, after which the subscription renders whatever is first then. `AlertHost`
 * decides how an alert may be left, `AlertDialog` how its words and buttons are arranged.
 */
import { useSyncExternalStore } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { i18n } from '../i18n/i18n'
import { alertQueue, type AlertButton, type AlertRequest } from '../platform/alert'
import { BrandButton, type ButtonKind } from './BrandButton'
import { DialogCard } from './DialogCard'
import { Layer } from './Layer'
import { Text } from './Text'
import { theme } from './theme'

const { colors, spacing } = theme

/** Two short answers stand side by side; anything else is a column. */
const SHORT_ANSWER = 14

/**
 * Closes the alert before the button's own handler runs; without a button or handler, closing is
 * all that happens.
 */
function answer({ id }: AlertRequest, button?: AlertButton) {
  alertQueue.close(id)
  button?.onPress?.()
}

/** Draws the dialogs of `showAlert`, one after the other. */
export function AlertHost() {
  const [alert] = useSyncExternalStore(alertQueue.subscribe, alertQueue.read, alertQueue.read)
  if (!alert) return null
  // Dismissing closes the alert without running any button's handler. An alert that is not
  // cancelable and has two or more buttons gets no back action either: it must be answered.
  const dismiss = alert.cancelable ? () => alertQueue.close(alert.id) : undefined
  // Where there is nothing to choose, going back is the answer.
  const goBack = dismiss ?? (alert.buttons.length <= 1 ? () => answer(alert, alert.buttons[0]) : undefined)
  // The key gives each alert a fresh layer, so nothing such as a scroll position carries over to
  // the next. The scrim claims touches even when `dismiss` is undefined, which keeps them from the
  // screens below.
  return (
    <Layer key={alert.id} kind="alert" onBack={goBack}>
      <View style={styles.layer}>
        <View style={styles.scrim} onStartShouldSetResponder={() => true} onResponderRelease={dismiss} />
        <AlertDialog alert={alert} />
      </View>
    </Layer>
  )
}

function AlertDialog({ alert }: { alert: AlertRequest }) {
  // An alert without buttons still needs a way out, so it gets an OK that merely closes it.
  const buttons: AlertButton[] = alert.buttons.length > 0 ? alert.buttons : [{ text: i18n.translate('global.ok') }]
  // "Yes" and "No" share a row; "Remove from list" has 16 characters and puts both answers in a
  // column.
  const inRow = buttons.length === 2 && buttons.every((button) => button.text.length <= SHORT_ANSWER)
  // A question that stands alone is the heading.
  const isQuestion = !alert.title && buttons.length > 1
  // For a question the array has one element, which leaves `text` undefined and keeps the message
  // from appearing twice.
  const [heading, text] = isQuestion ? [alert.message] : [alert.title, alert.message]
  // The last button that is not a cancel leads; if all are cancels, the first does.
  const main = buttons.findLast((button) => button.style !== 'cancel') ?? buttons[0]

  function kindOf(button: AlertButton): ButtonKind {
    // Comes before the test for `main`: with "Keep" and a destructive "Delete", "Delete" is main
    // yet drawn as a deletion, and "Keep" stays quiet.
    if (button.style === 'destructive') return 'delete'
    return button === main ? 'main' : 'quiet'
  }

  // Button texts serve as keys, so they must differ within one alert.
  return (
    <DialogCard role="alertdialog" label={heading || text || ''} style={styles.dialog} testID="alert">
      <ScrollView style={styles.words} contentContainerStyle={styles.wordsContent}>
        {heading ? (
          <Text variant="heading" heading={2}>
            {heading}
          </Text>
        ) : null}
        {text ? <Text color={heading ? 'textMuted' : 'text'}>{text}</Text> : null}
      </ScrollView>
      <View style={inRow ? styles.row : styles.column}>
        {buttons.map((button) => (
          <BrandButton
            key={button.text}
            text={button.text}
            kind={kindOf(button)}
            commits
            customContainerStyles={inRow && styles.inRow}
            onSubmit={() => answer(alert, button)}
          />
        ))}
      </View>
    </DialogCard>
  )
}

/**
 * `words` may shrink but not grow: a short message keeps the dialog small, a long one scrolls
 * above the buttons.
 */
const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.lg },
  scrim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
  dialog: { padding: spacing.lg, gap: spacing.lg },
  words: { flexGrow: 0, flexShrink: 1 },
  wordsContent: { gap: spacing.sm },
  row: { flexDirection: 'row', gap: spacing.ms },
  column: { gap: spacing.sm },
  inRow: { flex: 1 },
})
