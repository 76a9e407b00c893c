import { useEffect } from 'react'
import { i18n } from '../../i18n/i18n'
import { showAlert } from '../../platform/alert'
import { sentNotes, type SentNote } from '../../state/requests/sentNotes'

const KIND = 'deliveryChange'

/** Long enough for the requests of a change; until then another tab may be about it. */
const LIMIT = 20_000

/** Remembers a change of address until its outcome is told; gives the way to forget it. */
export const noteChange = (lotNumber: number) =>
  sentNotes.write([{ kind: KIND, subject: `delivery:${lotNumber}`, sentAt: Date.now(), limit: LIMIT, facts: { lotNumber } }])

/**
 * A reload, or the end of the session, between the cancellation and the new order would take the delivery away without a
 * word.
 */
export function useInterruptedChange(memberId: number | undefined, isOrdered: (lotNumber: number) => Promise<boolean | undefined>) {
  useEffect(() => {
    if (!memberId) return
    let isHere = true
    const timers: ReturnType<typeof setTimeout>[] = []

    async function tell({ subject, facts: { lotNumber } }: SentNote<{ lotNumber: number }>) {
      const stands = await isOrdered(lotNumber)
      if (stands === undefined) return
      await sentNotes.remove(subject)
      if (stands) return
      const lot = `${i18n.translate('global.lot')} # ${lotNumber}`
      showAlert(lot, i18n.translate('addDelivery.onlyCancelled'), [{ text: i18n.translate('global.ok') }])
    }
    void sentNotes.read<{ lotNumber: number }>(KIND).then((notes) => {
      for (const note of isHere ? notes : []) timers.push(setTimeout(() => void tell(note), Math.max(0, note.sentAt + note.limit - Date.now())))
    })
    return () => {
      isHere = false
      timers.forEach(clearTimeout)
    }
  }, [memberId, isOrdered])
}
