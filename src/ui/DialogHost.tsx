/*
 * Keeps a list of opened dialogs and draws each in an overlay after the children. The children get
 * `open` through a context, and each dialog's content gets a `close` bound to its own id. Out of
 * sight the dialogs are unmounted but stay in the list, so they come back with fresh state.
 */
import { useCallback, useState, type ReactNode } from 'react'
import { ModalOverlay } from './ModalOverlay'
import { PageContext } from './PageContext'
import { SwipeToClose } from './SwipeToClose'
import { DialogCloser, DialogOpener, type DialogRequest } from './useDialog'

interface OpenedDialog extends DialogRequest {
  id: number
}

/**
 * Shared by all hosts, and only ever raised, so a closed dialog's id is not used again.
 */
let lastId = 0

interface DialogHostProps {
  /** The dialogs of a screen that another one covers wait for its return. */
  inSight: boolean
  children: ReactNode
}

/** Shows the dialogs that its children open with `useDialog`. */
export function DialogHost({ inSight, children }: DialogHostProps) {
  const [dialogs, setDialogs] = useState<readonly OpenedDialog[]>([])
  const open = useCallback((dialog: DialogRequest) => {
    const id = (lastId += 1)
    setDialogs((others) => [...others, { id, ...dialog }])
  }, [])
  // An id that is already gone removes nothing, so closing twice does no harm.
  const close = useCallback((id: number) => setDialogs((all) => all.filter((dialog) => dialog.id !== id)), [])

  return (
    <PageContext of={DialogOpener} value={open}>
      {children}
      {inSight && dialogs.map((dialog) => <Dialog key={dialog.id} dialog={dialog} onClose={close} />)}
    </PageContext>
  )
}

function Dialog({ dialog, onClose }: { dialog: OpenedDialog; onClose: (id: number) => void }) {
  // `needsAnswer` only takes the handler from `onBack`; the content can still close itself through
  // `DialogCloser`.
  const { id, content, withContexts, needsAnswer, closesOnSwipe } = dialog
  const close = useCallback(() => onClose(id), [id, onClose])
  return (
    <ModalOverlay onBack={needsAnswer ? undefined : close}>
      {withContexts(
        <PageContext of={DialogCloser} value={close}>
          {closesOnSwipe ? <SwipeToClose onSwipe={close}>{content}</SwipeToClose> : content}
        </PageContext>,
      )}
    </ModalOverlay>
  )
}
