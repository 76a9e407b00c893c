import { i18n } from './i18n'
import { inOwnOrder } from './inOwnOrder'
import { labelled } from './labelled'
import { ordinaryLetters } from './ordinaryLetters'

/** "Storage: 2019 Jeep Compass" */
export const invoiceTitle = (description: string): string =>
  description.split(': ').map((part) => inOwnOrder(ordinaryLetters.vehicle(i18n.trServiceData(part)))).reduce((label, value) => labelled(label, value))
