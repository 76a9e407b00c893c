import { useQuery } from '@tanstack/react-query'
import { i18n } from '../../../i18n/i18n'
import { appStore, type StoreTerm } from '../../../platform/appStore'
import { logFailure } from '../../../platform/logFailure'
import { memberApi } from '../../../services/memberApi'
import type { MembershipProduct } from '../../../services/membershipPayments'
import { useQueryScope } from '../../../shell/useQueryScope'
import { MEMBERSHIP_TYPES } from '../../../site/appConstants'
import type { AppState } from '../../../state/appState'
import { useAppState } from '../../../state/appStateStore'
import { snackbarStore } from '../../../state/messages/snackbarStore'
import { digitalPurchases, type Buyer } from './DigitalPurchases'

/** Whether somebody can buy it, or may have done so. */
export function mayBuyDigital({ auth: { user }, siteConfig }: AppState, hasStore = !!appStore): boolean {
  const isFree = !user?.isAuthenticated || (!!user.isRoleGuest && !user.digitalMembershipOnFile)
  return hasStore && !!siteConfig.sellsDigitalMembership && isFree
}

/** The kind of product under which the store sells the membership; nothing for whoever cannot buy it. */
export function offeredType(state: AppState, hasStore = !!appStore): string | undefined {
  const { settings } = state
  return mayBuyDigital(state, hasStore) ? (settings.digitalMembershipProductType?.digitalMembershipProductTypeIOS as string) : undefined
}

export interface DigitalMembership {
  /** The store's own name for it. */
  storeId: string
  /** As the other memberships are priced. */
  product: MembershipProduct
  term?: StoreTerm
}

const soldProducts = (ids: readonly string[]) =>
  appStore!.products(ids).catch((error) => {
    logFailure('The App Store did not tell its products', error)
    snackbarStore.showError(i18n.translate('payment.error.inAppConnection'))
    return []
  })

/** Where the service does not tell what is sold, the buyer's own purchase does. */
const productIds = (type: string): Promise<unknown> =>
  memberApi.getDigitalMembershipProducts('ios', type).then(({ data }) => data, async (failure) => {
    const own = await digitalPurchases.productsPaid()
    return own.length ? own : Promise.reject(failure)
  })

/** What the App Store asks for the digital membership. The others are there before it, and without it. */
export function useDigitalMembership(applicant?: Buyer): DigitalMembership | undefined {
  const type = useAppState((state) => offeredType(state))
  const { data } = useQuery({
    ...useQueryScope('digitalMembership', type, applicant?.memberId),
    enabled: !!type,
    async queryFn(): Promise<DigitalMembership | null> {
      const ids = await productIds(type!)
      const [sold] = Array.isArray(ids) && ids.length ? await soldProducts(ids) : []
      if (!sold?.price) return null
      const { id: storeId, price, currency: currencyCode, term } = sold
      const charge = { price, unitPrice: price, currencyCode, chargeTypeCode: 'BRGSTNFEE', chargeTypeDescription: 'MEMBERSHIP' }
      return { storeId, term, product: { productCode: MEMBERSHIP_TYPES.DIGITAL, totalPrice: price, charges: [charge] } }
    },
  })
  return data ?? undefined
}
