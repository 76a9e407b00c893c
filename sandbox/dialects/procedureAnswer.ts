import type { Member } from '../data/members'
import { forMember, Refused, type Exchange, type Handler } from '../server/exchange'

/** The caller's values, in the order of the procedure's parameters. */
export const inputs = ({ body }: Exchange): unknown[] => {
  if (!Array.isArray(body?.params)) throw new Refused(400, { errorId: 'PARAMETERS_MISSING' })
  return body.params.filter((entry: any) => entry?.type !== 'OUT').map((entry: any) => entry?.paramValue)
}

export type Row = object

/**
 * The application sends whole definitions; the sandbox knows its procedures by their key and trusts only the values.
 * OUT parameters come back under the names that the definition gives them.
 */
export function answer({ body }: Exchange, rows: Row[], out: string[] = [], named: Record<string, string> = {}) {
  const outputs = (Array.isArray(body?.params) ? body.params : []).filter((entry: any) => entry?.type === 'OUT')
  return {
    resultList: rows,
    resultSize: rows.length,
    outParams: outputs.map(({ paramName = '' }: any, index: number) => ({ paramName, paramValue: named[paramName] ?? out[index] ?? '' })),
  }
}

export const open = (rows: (exchange: Exchange) => Row[]): Handler => (exchange) => answer(exchange, rows(exchange))
export const own = (rows: (exchange: Exchange & { member: Member }) => Row[]): Handler => forMember((exchange) => answer(exchange, rows(exchange)))
