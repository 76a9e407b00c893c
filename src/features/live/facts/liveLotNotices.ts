/*
 * Builds the notices of a site in a fixed order: pledge, fees, GST or sale terms, then fuel. The
 * site's settings decide which apply, and the first two also need a link that is a web address.
 * Texts are translated during the call, so a change of language needs a new one.
 */
import { i18n } from '../../../i18n/i18n'
import { isWebAddress } from '../../../platform/isWebAddress'
import type { ExternalLinks } from '../../../site/externalLinks'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { LotNotice } from '../../lot/facts/lotNotices'

const { translate } = i18n

/** What a bidder has to know besides the facts of the vehicle. */
export function liveLotNotices(site: SiteDefinition, links: Partial<ExternalLinks>, language = 'en'): LotNotice[] {
  const { memberProtectionPledge, feesPage, hasBritishSaleTerms: isBritish } = site
  const notices: LotNotice[] = []
  const pledge = memberProtectionPledge && links[memberProtectionPledge]
  if (site.showsPledge && isWebAddress(pledge)) {
    notices.push({ id: 'pledge', text: translate('lotdetails.lotInfo.buyVehiclesWithConfidence'), action: { kind: 'open', address: pledge } })
  }
  // The page wants the bare language: with 'de-AT' each {lang} in the link becomes 'de'.
  const fees = feesPage && links[feesPage]?.replaceAll('{lang}', language.split('-')[0]!)
  if (isWebAddress(fees)) {
    notices.push({ id: 'fees', text: translate('lotdetails.memberFeeAndPaymentLinkLabel'), action: { kind: 'open', address: fees } })
  }
  // One or the other: a site that adds GST shows no sale terms, even if its asIs is set.
  if (site.addsGstToBids) {
    notices.push({ id: 'gst', text: translate('lotdetails.disclaimerGst') })
  } else if (site.lotdetails?.lotinfo?.asIs) {
    notices.push({
      id: 'saleTerms', text: translate(isBritish ? 'lotdetails.disclaimerUKAndIRE' : 'lotdetails.disclaimer'),
      action: { kind: 'explain', title: translate('lotdetails.asIsWhereIs.header'), message: translate('lotdetails.asIsWhereIs') },
    })
  }
  if (isBritish) notices.push({ id: 'fuel', text: translate('lotdetails.fuelDisclaimerUKAndIRE') })
  return notices
}
