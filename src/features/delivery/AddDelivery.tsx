import { StyleSheet } from 'react-native'
import { i18n } from '../../i18n/i18n'
import type { TextKey } from '../../i18n/textKey'
import { showAlert } from '../../platform/alert'
import { Standing } from '../../ui/Standing'
import { Text } from '../../ui/Text'
import { Touchable } from '../../ui/Touchable'
import { getTestProperty } from '../../ui/uiUtils'
import type { DeliveryState } from './deliveryState'

const { translate } = i18n

interface AddDeliveryProps {
  state: DeliveryState
  /** To order the delivery, to change it or to take it back. */
  onOpen: () => void
}

const WORDS: Record<DeliveryState, TextKey> = {
  open: 'addDelivery.addDelivery',
  ordered: 'addDelivery.deliveryOrdered',
  paid: 'addDelivery.deliveryOrdered',
  delivered: 'addDelivery.lotDelivered',
  leftYard: 'addDelivery.lotLeftYard',
}

const tellToCall = () => showAlert(translate('addDelivery.deliveryPaidMesg'), undefined, [{ text: translate('global.ok') }])

/** How the delivery of a won lot stands, and the way to it. */
export function AddDelivery({ state, onOpen }: AddDeliveryProps) {
  const text = translate(WORDS[state])
  // The texts begin with a tick of their own.
  if (state === 'delivered' || state === 'leftYard') return <Standing text={text.replace(/^✔\s*/, '')} style={styles.line} />
  return (
    <Touchable onPress={state === 'paid' ? tellToCall : onOpen} hitSlop={8} style={[styles.line, styles.link]} {...getTestProperty(`delivery_${state}`)}>
      <Text variant="label" {...(state === 'open' ? { color: 'link' } : { tone: 'success' })}>
        {text}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  line: { flexGrow: 1 },
  link: { minHeight: 28, justifyContent: 'center' },
})
