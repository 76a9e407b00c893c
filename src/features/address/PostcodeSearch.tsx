/*
 * Looks up a postcode and offers the addresses found in a sheet. The text is trimmed first; an
 * empty one or a search without a match goes to `onFault`, while a failed request goes to the
 * store's error handling. A non-empty `found` is what keeps the sheet open, so closing it empties
 * the list.
 */
import { useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { secureMds, type AddressSuggestion } from '../../services/secureMds'
import { useAppDispatch } from '../../state/appStateStore'
import { errorActions } from '../../state/messages/errorActions'
import { BrandButton } from '../../ui/BrandButton'
import { OptionSheet } from '../../ui/OptionSheet'

interface PostcodeSearchProps {
  postcode: string
  /** What is wrong with the postcode, for its field. */
  onFault: (message: string) => void
  onChoose: (address: AddressSuggestion) => void
}

/**
 * The set drops parts that repeat, and the filter those that are empty: "1 Mill Lane", "1 Mill
 * Lane", "", "AB1 2CD" becomes "1 Mill Lane, AB1 2CD".
 */
const inWords = ({ addressLine1, street, city, postalCode }: AddressSuggestion) =>
  [...new Set([addressLine1, street, city, postalCode])].filter(Boolean).join(', ')

/** The button beside a postcode that offers the addresses it stands for. */
export function PostcodeSearch({ postcode, onFault, onChoose }: PostcodeSearchProps) {
  const dispatch = useAppDispatch()
  const [isBusy, setIsBusy] = useState(false)
  const [found, setFound] = useState<AddressSuggestion[]>([])

  async function search() {
    const wanted = postcode.trim()
    if (!wanted) return onFault(i18n.translate('addressUpdate.zipError'))
    setIsBusy(true)
    try {
      // Empty entries are dropped before counting, so a list of nothing else counts as no match.
      const suggestions = (await secureMds.searchPostalCode(wanted)).data.filter(Boolean)
      if (suggestions.length) setFound(suggestions)
      else onFault(i18n.translate('global.noMatchingRecords'))
    } catch (failure) {
      dispatch(errorActions.handleError(failure))
    } finally {
      setIsBusy(false)
    }
  }

  return (
    <>
      <BrandButton
        kind="quiet" icon="search" busy={isBusy} text={i18n.translate('addressUpdate.searchPostCode')} onSubmit={() => void search()}
        testId="searchPostcode"
      />
      {found.length > 0 && (
        <OptionSheet
          title={i18n.translate('addressUpdate.postCodeAddress')}
          options={found.map((value) => ({ text: inWords(value), value }))}
          onChoose={onChoose}
          onClose={() => setFound([])}
        />
      )}
    </>
  )
}
