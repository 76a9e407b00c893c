/*
 * Collects the notices that stand beside the facts of a lot. lotNotices goes through its
 * conditions in a fixed order, and the order of the pushes is the order of the result. The helpers
 * build single notices: a short text for the page and, where there is more to say, an action that
 * explains it or opens a page. Flags of the lot and of the site decide together, so a lot may well
 * have no notice.
 */
import { commonUtils } from '../../../i18n/commonUtils'
import { i18n } from '../../../i18n/i18n'
import { inOwnOrder } from '../../../i18n/inOwnOrder'
import type { TextKey } from '../../../i18n/textKey'
import type { LotInfoAction, LotInfoReader } from '../../../lots/facts/lotInfoRows'
import type { LotRecord } from '../../../lots/lotRecord'
import { isWebAddress } from '../../../platform/isWebAddress'

export interface LotNotice {
  id: string
  text: string
  /** Set apart before the text. */
  warning?: string
  /**
   * Left out where the text says everything, as in the fuel notice.
   */
  action?: LotInfoAction
}

const { translate } = i18n
const OFFSITE = 'lotDetails.lotInfoView.lotInfoView.previewLoc'
/**
 * These are parts of text keys, placeholders and lot fields such as startPrevMonday, not words for
 * the reader. Their spelling must stay, and their order is that of the lines.
 */
const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'] as const

/** Where a lot outside of the yards can be seen before its sale, or fetched after it, and when. */
function offsiteNotice({ offsiteLotDetails }: LotRecord, isAfterSale: boolean): LotNotice {
  const place = offsiteLotDetails ?? {}
  // Before the sale the address is in the vehicle fields, after it in the location fields:
  // of('City') reads vehicleCity or locationCity.
  const of = (name: string) => place[`${isAfterSale ? 'location' : 'vehicle'}${name}`] ?? ''
  const name = isAfterSale ? place.locationName : place.vehicleName
  // Each text has two placeholders named after its day, and a missing time is filled in as
  // nothing. The hours are made for a pickup too, but left out of its message.
  const hours = DAYS.map((day) =>
    translate(`${OFFSITE}.startPrev${day}`)
      .replace(`{startPrev${day}}`, inOwnOrder(place[`startPrev${day}`] ?? ''))
      .replace(`{endPrev${day}}`, inOwnOrder(place[`endPrev${day}`] ?? '')),
  )
  const message = [
    translate(`${OFFSITE}.${isAfterSale ? 'afterSaleLocHeader' : 'previewLocHeader'}`),
    inOwnOrder([of('Address1'), of('Address2')].filter(Boolean).join(' ')),
    inOwnOrder(`${of('City')}, ${of('State')} ${of('Zip1')} ${of('Zip2')}`.trim()),
    inOwnOrder(`(${of('AreaCode')}) ${of('PhoneNumber')}`),
    // No service knows when a lot can be fetched.
    ...(isAfterSale ? [] : ['', translate(`${OFFSITE}.previewHoursHeader`), ...hours]),
  ].join('\n')
  return {
    id: isAfterSale ? 'offsitePickup' : 'offsitePreview',
    text: translate(`lotdetails.lotInfo.${isAfterSale ? 'pickup' : 'preview'}.locationDetails`),
    action: { kind: 'explain', title: name || translate('finder.form.location'), message },
  }
}

/**
 * A site without the British flag passes undefined, which the default turns into the general
 * terms.
 */
const saleTerms = (isBritish = false): LotNotice => ({
  id: 'saleTerms',
  text: translate(isBritish ? 'lotdetails.disclaimerUKAndIRE' : 'lotdetails.disclaimer'),
  action: {
    kind: 'explain',
    title: translate('lotdetails.asIsWhereIs.header'),
    message: translate(isBritish ? 'lotdetails.asIsWhereIsUK' : 'lotdetails.asIsWhereIs'),
  },
})

/** A legal warning is long: the page shows its beginning. */
const warning = (id: string, key: TextKey, more?: { textKey: TextKey; address: string }): LotNotice => ({
  id,
  warning: translate('prop65.heading'),
  text: translate(key),
  action: { kind: 'explain', title: translate('prop65.heading'), message: translate(key), more },
})

/** What a member has to know before a bid, besides the facts of the vehicle. */
export function lotNotices(lot: LotRecord, { site, externalLinks }: LotInfoReader, warningsPage?: string): LotNotice[] {
  const notices: LotNotice[] = []
  // Both notices come together or not at all.
  if (lot.offsiteFlag && !lot.kivoAppUser) notices.push(offsiteNotice(lot, false), offsiteNotice(lot, true))
  // The site holds the name of a link, not an address; the address is looked up among the external
  // links.
  const pledge = site.memberProtectionPledge && externalLinks?.[site.memberProtectionPledge]
  // The yard of the lot counts here besides the site, and the address must be that of a web page
  // before it becomes an action.
  if (site.showsPledge && !commonUtils.isMEAYard(lot.siteCode) && isWebAddress(pledge)) {
    const text = translate('lotdetails.lotInfo.buyVehiclesWithConfidence')
    notices.push({ id: 'pledge', text, action: { kind: 'open', address: pledge } })
  }
  if (site.lotdetails?.lotinfo?.asIs) notices.push(saleTerms(site.hasBritishSaleTerms))
  if (lot.prop65Warning) {
    // Without a page to lead to, the explanation simply has no further link.
    notices.push(warning('prop65', 'prop65.warning', warningsPage ? { textKey: 'more.info', address: warningsPage } : undefined))
  }
  if (lot.showJapanSaleDisclaimer) notices.push(warning('exportLaws', 'japanSaleDisclaimer.warning'))
  // Does not depend on asIs: a British site can show this notice without the sale terms.
  if (site.hasBritishSaleTerms) notices.push({ id: 'fuel', text: translate('lotdetails.fuelDisclaimerUKAndIRE') })
  return notices
}
