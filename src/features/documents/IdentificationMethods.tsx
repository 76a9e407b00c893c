import type { ComponentProps } from 'react'
import { memberApi } from '../../services/memberApi'
import type { ScreenProps } from '../../shell/screenProperties'
import { IdentificationMethodsList } from './IdentificationMethodsList'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    IDENTIFICATIONMETHODSLIST: Omit<Props, 'loadProviders'>
  }
}

type Props = ComponentProps<typeof IdentificationMethodsList>

const loadProviders: Props['loadProviders'] = async ({ ssnAuthenticationRequired, payInvoices, data }) => {
  if (ssnAuthenticationRequired) return (await memberApi.getIdentificationMethodDetails()).data?.results ?? []
  return payInvoices && data ? ((await memberApi.getPayInvoiceMethodsList(data)).data?.results?.providers ?? []) : []
}

/** The providers that the member service knows. */
export const IdentificationMethods = (props: ScreenProps<'IDENTIFICATIONMETHODSLIST'>) => (
  <IdentificationMethodsList {...props} loadProviders={loadProviders} />
)
