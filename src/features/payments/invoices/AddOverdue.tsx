/*
 * A sheet with a warning and two answers. It keeps no state and does not touch the choice of
 * invoices: the caller shows it, and decides in onAdd and onClose what follows. Going back by the
 * button and closing the sheet are the same to the caller.
 */
import { i18n } from '../../../i18n/i18n'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { Sheet } from '../../../ui/Sheet'
import { Text } from '../../../ui/Text'

const { translate } = i18n

/** Asks whether what is overdue is paid as well: nothing else is taken before it. */
export const AddOverdue = ({ onAdd, onClose }: { onAdd: () => void; onClose: () => void }) => (
  <Sheet
    title={translate('payments.panelView.addOverDueInvHead')}
    onClose={onClose}
    foot={
      <>
        <BrandButton text={translate('payments.panelView.addAndContinue')} onSubmit={onAdd} testId="addOverdue" />
        <BrandButton kind="quiet" text={translate('payments.panelView.goBack')} onSubmit={onClose} testId="leaveOverdue" />
      </>
    }
  >
    <Banner tone="danger" text={translate('payments.panelView.addOverDueInvTxt1')} />
    <Text>{translate('payments.panelView.addOverDueInvTxt2')}</Text>
  </Sheet>
)
