import { i18n } from '../../../i18n/i18n'
import type { TextName } from '../../../i18n/textKey'
import { UK_CATEGORY_ERROR_CODES } from '../../../site/appConstants'
import type { SiteDefinition } from '../../../site/siteDefinition'
import type { MessagePart } from '../../../state/messages/snackbarStore'

type PartName = TextName<'biddingResponse.C218502_CStack'>

const part = (name: PartName) => i18n.translate(`biddingResponse.C218502_CStack.${name}`)

/** On some sites a bid refused for want of a licence tells where to get one, and where to buy parts instead. */
export function licenceRefusal(code: number | string | undefined, category: string | undefined, site: SiteDefinition): MessagePart[] | undefined {
  if (!site.explainsCategoryB || !(UK_CATEGORY_ERROR_CODES.has(code) || UK_CATEGORY_ERROR_CODES.has(Number(code)))) return
  const named = (name: PartName) => part(name).replace('{}', () => i18n.trServiceData(category || 'Category B'))
  if (category !== 'CAT B - BREAKER') return [{ text: named('text1_1') }]
  return [
    { text: named('text1') },
    { text: part('Link1'), link: 'CategoryBBuyer' },
    { text: part('text2') },
    { text: part('Link2'), link: 'Partlane' },
  ]
}
