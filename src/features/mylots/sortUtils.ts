import { compareNames } from '../../i18n/compareNames'
import { i18n } from '../../i18n/i18n'

/** The field by which a sort code orders the member's lists. */
const FIELDS: Record<string, string | undefined> = {
  ma: 'make',
  mod: 'model',
  yr: 'year',
  lot: 'lotNumber',
  dt: 'saleType',
  mi: 'odometer',
  rv: 'estRetailValue',
  da: 'primaryDamage',
  sd: 'saleDate',
  loc: 'yardName',
  mcb: 'userMaxBid',
  bs: 'bidStatusDesc',
  sp: 'totalAmount',
  ps: 'paymentStatus',
  in: 'invoice_number',
  ba: 'total_bill_amount',
  invdate: 'invoiceDay',
  paiddate: 'paidDay',
  lotleftyard: 'leftYardDay',
  lotorinvoice: 'lotNumber',
}

/** Among rows that are equal so far. */
const TIES = ['saleDate', 'lotNumber']

type Value = string | number

const valueOf = (row: object, field: string): Value => (row as Record<string, Value | undefined>)[field] || ''

function compare(one: Value, other: Value): number {
  if (one === other) return 0
  if (one === '' || other === '') return one === '' ? -1 : 1
  if (typeof one === 'string' && typeof other === 'string') return compareNames(i18n.trServiceData(one), i18n.trServiceData(other))
  return one < other ? -1 : 1
}

export const sortUtils = {
  /** The rows in the order of a sort code; rows without the field come first when it ascends. */
  sortData<Row extends object>(rows: readonly Row[], sortCode = '', descending = false): readonly Row[] {
    const field = FIELDS[sortCode.toLowerCase()]
    if (!field) return rows
    const ties = field === 'make' ? ['model', ...TIES] : TIES
    const sign = descending ? -1 : 1
    return [...rows].sort((one, other) => {
      const order = sign * compare(valueOf(one, field), valueOf(other, field))
      return order || ties.reduce((tied, tie) => tied || compare(valueOf(one, tie), valueOf(other, tie)), 0)
    })
  },
}
