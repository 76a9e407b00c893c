type LayoutStep = 'popToRoot' | 'pop' | 'dismissModal' | 'dismissAllModals' | 'swap' | 'nothing'

interface LayoutFacts {
  isModal?: boolean
  /** Id of the button that swaps the two screens of a pair. */
  swapButton?: string
  /** Going back leads to the first screen. */
  leadsHome?: boolean
}

/** What a press in the title bar, or the back key, does on a screen that does not answer it itself. */
export function chooseLayoutStep(id: string | undefined, screenId: string, { isModal, swapButton, leadsHome }: LayoutFacts): LayoutStep {
  switch (id) {
    case undefined:
      return 'nothing'
    case swapButton:
      return 'swap'
    case 'member_mobile.Home':
    case 'iOSBack':
      return 'popToRoot'
    case 'backPress':
      if (!isModal && leadsHome) return 'popToRoot'
      return isModal ? 'dismissModal' : 'pop'
    // A screen that has more to do before it is left answers these itself, once it is there.
    case 'leaveRegistration':
    case 'leaveAuctions':
      return isModal ? 'dismissModal' : 'pop'
    case 'dismissModal':
    case 'close':
      // The document stands over the list from which it was chosen.
      return isModal && screenId === 'member_mobile.PDFViewNew' ? 'dismissAllModals' : 'dismissModal'
    default:
      return 'nothing'
  }
}
