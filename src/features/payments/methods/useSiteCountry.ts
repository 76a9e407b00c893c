import { useEffect } from 'react'
import type { UseFormReturn } from 'react-hook-form'
import { useAppState } from '../../../state/appStateStore'
import { countryStore } from '../../../state/site/countryStore'
import type { AddressAnswers } from '../../address/addressAnswers'
import { findCountry } from '../../address/findCountry'

/** An address of which nothing is known begins with the site's country, as soon as the countries are there. */
export function useSiteCountry<Answers extends AddressAnswers>(anyForm: UseFormReturn<Answers>): void {
  const form = anyForm as unknown as UseFormReturn<AddressAnswers>
  const country = findCountry(useAppState((state) => state.siteConfig.defaultCountryName))?.code
  useEffect(() => countryStore.loadIfMissing(), [])
  useEffect(() => {
    if (country && !form.getValues('country')) form.setValue('country', country)
  }, [form, country])
}
