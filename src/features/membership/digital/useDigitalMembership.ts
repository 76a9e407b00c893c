import { useQuery } from '@tanstack/react-query'
import { i18n } from '../../../i18n/i18n'
import { appStore } from '../../../platform/appStore'
import { logFailure } from '../../../platform/logFailure'
import { memberApi } from '../../../services/memberApi'
import type { MembershipProduct } from '../../../services/membershipPayments'
import { useQueryScope } from '../../../shell/useQueryScope'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import type { AppState } from '../../../state/appState'
import { useAppState } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'

/** The kind of product under which the store sells the membership; nothing for whoever cannot buy it. */
export function offeredType({ auth: { user }, settings, siteConfig }: AppState, hasStore = !!appStore): string | undefined {
  const isFree = !user?.isAuthenticated || (user.isRoleGuest && !user.digitalMembershipOnFile)
  const isSold = hasStore && siteConfig.sellsDigitalMembership
  return isSold && isFree ? (settings.digitalMembershipProductType?.digitalMembershipProductTypeIOS as string) : undefined
}

export interface DigitalMembership {
  /** The store's own name for it. */
  storeId: string
  /** As the other memberships are priced. */
  product: MembershipProduct
}

const soldProducts = (ids: readonly string[]) =>
  appStore!.products(ids).catch((error) => {
    logFailure('The App Store did not tell its products', error)
    snackbarStore.showError(i18n.translate('payment.error.inAppConnection'))
    return []
  })

/** What the App Store asks for the digital membership. The others are there before it, and without it. */
export function useDigitalMembership(): DigitalMembership | undefined {
  const type = useAppState((state) => offeredType(state))
  const { data } = useQuery({
    ...useQueryScope('digitalMembership', type),
    enabled: !!type,
    async queryFn(): Promise<DigitalMembership | null> {
      const { data: ids } = await memberApi.getDigitalMembershipProducts('ios', type!)
      const [sold] = Array.isArray(ids) && ids.length ? await soldProducts(ids) : []
      if (!sold?.price) return null
      const { id: storeId, price, currency: currencyCode } = sold
      const charge = { price, unitPrice: price, currencyCode, chargeTypeCode: 'BRGSTNFEE', chargeTypeDescription: 'MEMBERSHIP' }
      return { storeId, product: { productCode: MEMBERSHIP_TYPES.DIGITAL, totalPrice: price, charges: [charge] } }
    },
  })
  return data ?? undefined
}
