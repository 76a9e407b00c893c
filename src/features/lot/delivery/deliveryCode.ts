import { i18n } from '../../../i18n/i18n'
import type { LotRecord } from '../../../lots/lotRecord'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { Member } from '../../../state/appState'
import { validators } from '../../../ui/validation/validators'

const SHORTEST_POSTCODE = 5

/** The code of the member's own address. */
export function ownDeliveryCode({ details }: Member, { estimates }: SiteDefinition): string {
  const { physicalZip1, physicalZip4 } = details ?? {}
  if (!physicalZip1) return ''
  return estimates?.configType === 'UK' && physicalZip4 ? `${physicalZip1} ${physicalZip4}` : String(physicalZip1)
}

/** Whether a typed code can be asked for. Members abroad have codes of other lengths. */
export function isDeliveryCode(code: string, { estimates }: SiteDefinition, { details }: Member): boolean {
  if (estimates?.configType === 'UK') return code.length >= SHORTEST_POSTCODE && validators.validateZipCodeUK(code)
  const hasAnyLength = Boolean(details) && details?.physicalCountry !== 'USA'
  return Boolean(code) && (hasAnyLength || code.length === estimates?.inputSettings?.inputLength) && validators.validateZipCode(code)
}

/** The first half of a British postcode, by which deliveries are priced. */
export const outwardCode = (postcode: string) => (postcode.length >= SHORTEST_POSTCODE ? i18n.formatZipCodeUK(postcode) : postcode)

/** British carriers take some kinds of vehicles only. */
export const isCarried = ({ vehicleTypeCode = '' }: LotRecord, { estimates }: SiteDefinition): boolean =>
  estimates?.configType !== 'UK' || Boolean(estimates.enabledForType?.includes(vehicleTypeCode))

/** Whether the lot may leave the country by ship. */
export const isShippedAbroad = ({ vehicleTypeCode = '', category = '', lotStage, offsiteFlag }: LotRecord, site: SiteDefinition) =>
  Boolean(site.acceptedIntlVehicles?.includes(vehicleTypeCode)) &&
  !site.restrictDocTypesIntl?.includes(category) &&
  lotStage !== 99 &&
  !offsiteFlag

/** Why there is no price, in words; the services send keys, marks and texts. */
export function deliveryFailure(problem: unknown, zipCode = ''): string {
  if (problem === 'invalidzip') return i18n.translate('global.invalidZIPUK') || i18n.translate('estimate.invalidZIP')
  return (
    (typeof problem === 'string' && i18n.translateIfKnown(problem).replace('{}', zipCode)) || i18n.translate('global.requestFailed')
  )
}
