/*
 * Fetches the providers for one of two purposes, paying invoices or identifying a member, and
 * hands them to the list together with what the opener passed. Until the first answer the list
 * gets undefined and draws its placeholders.
 */
import { useQuery } from '@tanstack/react-query'
import type { ComponentProps } from 'react'
import { memberApi, type Provider } from '../../services/memberApi'
import type { ScreenProps } from '../../shell/screenProperties'
import { useQueryScope } from '../../shell/useQueryScope'
import { describeFailure } from '../../state/messages/errorActions'
import { FailedPage } from '../../ui/ScenePage'
import { IdentificationMethodsList } from './IdentificationMethodsList'

declare module '../../shell/screenProperties' {
  interface ScreenProperties {
    IDENTIFICATIONMETHODSLIST: Omit<Props, 'providers'>
  }
}

type Props = ComponentProps<typeof IdentificationMethodsList>

async function loadProviders(info: Props['info']): Promise<readonly Provider[]> {
  // An answer without results becomes an empty list, since undefined would be drawn as still
  // loading.
  return 'payInvoices' in info
    ? ((await memberApi.getPayInvoiceMethodsList(info.data)).data?.results?.providers ?? [])
    : ((await memberApi.getIdentificationMethodDetails()).data?.results ?? [])
}

/** The providers that the member service knows. */
export function IdentificationMethods(props: ScreenProps<'IDENTIFICATIONMETHODSLIST'>) {
  const { info } = props
  const { data: providers, error, refetch } = useQuery({
    ...useQueryScope('providers', info),
    queryFn: () => loadProviders(info),
  })
  // The failure takes the page only while there is nothing to show; providers loaded earlier stay
  // on view.
  if (error && !providers) return <FailedPage text={describeFailure(error)} onRetry={refetch} />
  return <IdentificationMethodsList {...props} providers={providers} />
}
