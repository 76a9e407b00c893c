/*
 * Offers two dependent dropdowns, a country and then one of its ports, filled from a single query.
 * The chosen country is kept here, while the port belongs to the parent and comes back as a prop.
 * A full choice goes up through `onChange`, and a change of country sends up undefined first. If
 * the query fails, a banner offers to run it again.
 */
import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { compareNames } from '../../../i18n/compareNames'
import { i18n } from '../../../i18n/i18n'
import { secureMds } from '../../../services/secureMds'
import type { ShippingPort } from '../../../services/shippingRecords'
import { useQueryScope } from '../../../shell/useQueryScope'
import { Banner } from '../../../ui/Banner'
import { BrandButton } from '../../../ui/BrandButton'
import { DropdownField } from '../../../ui/DropdownField'
import type { Option } from '../../../ui/OptionPicker'

const { translate, trServiceData } = i18n
/**
 * `sort` reorders the array it is given. Callers pass the fresh result of `map`, so the cached
 * countries and ports keep their order.
 */
const inOrder = (options: Option<string>[]) => options.sort((one, other) => compareNames(one.text, other.text))

interface ShippingDestinationProps {
  port?: ShippingPort
  /** Somebody wants to go on: what is missing is said. */
  isChecked?: boolean
  /** Nothing after another country was chosen, until there is a port too. */
  onChange: (port: ShippingPort | undefined) => void
}

/** The country and the port to which a vehicle is shipped. */
export function ShippingDestination({ port, isChecked, onChange }: ShippingDestinationProps) {
  // The empty default covers loading and failure alike, and an empty list disables the country
  // field.
  const { data: countries = [], isError, refetch } = useQuery({
    ...useQueryScope('shippingCountries'),
    queryFn: async () => (await secureMds.getPortsCountries()).data,
  })
  // The prop gives only the starting value; later changes of `port` don't move the country.
  // Keeping the name rather than the record lets the country be found again in a refetched list.
  const [countryName, setCountryName] = useState(port?.countryName)
  const country = countries.find((each) => each.countryName === countryName)
  const ports = country?.portCities ?? []

  function chooseCountry(name: string) {
    const chosen = countries.find((each) => each.countryName === name)
    // Choosing the same country again changes nothing, so the port already chosen survives.
    if (!chosen || chosen === country) return
    setCountryName(chosen.countryName)
    // The old port belongs to the previous country and must not be paired with the new one.
    onChange(undefined)
  }
  function choosePort(name: string) {
    const chosen = ports.find(({ portName }) => portName === name)
    // Joins the country's name and code with the port's own fields, so the parent gets one
    // complete record.
    if (country && chosen) onChange({ countryName: country.countryName, countryCode: country.countryCode, ...chosen })
  }

  // Countries are sorted by their translated text but keyed by the untranslated name, which
  // `chooseCountry` looks up. After a check only one field shows an error: the country while it is
  // missing, then the port.
  return (
    <>
      {isError && (
        <Banner tone="warning" text={translate('global.requestFailed')}>
          <BrandButton small kind="quiet" text={translate('epay.tryAgain')} onSubmit={() => void refetch()} />
        </Banner>
      )}
      <DropdownField
        label={translate('intlShipping.selectYourDestination')}
        defaultText={translate('addressUpdate.selectCountry')}
        options={inOrder(countries.map((each) => ({ key: each.countryName, text: trServiceData(each.countryName) })))}
        chosen={countryName}
        onChoose={chooseCountry}
        error={isChecked && !country ? translate('addressUpdate.selectCountry') : undefined}
        disabled={!countries.length}
        testId="shippingCountry"
      />
      <DropdownField
        label={translate('intlShipping.selectYourtPort')}
        defaultText={translate('intlShipping.selectPort')}
        options={inOrder(ports.map(({ portName }) => ({ key: portName, text: portName })))}
        chosen={port?.portName}
        onChoose={choosePort}
        error={isChecked && country && !port ? translate('intlShipping.selectPort') : undefined}
        disabled={!country}
        testId="shippingPort"
      />
    </>
  )
}
