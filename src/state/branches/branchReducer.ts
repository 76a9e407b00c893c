import type { AppState, AppStateAction } from '../appState'
import { initialstate } from '../initialState'

/** Written as a method, so that each row can name the type of the payload it expects. */
interface Row<Branch> {
  change(branch: Branch, response: unknown, action: AppStateAction): Partial<Branch> | undefined
}

/** What each action type changes in a branch: the fields to set, or nothing for no change. */
export type BranchTable<Branch> = Record<string, Row<Branch>['change']>

type BranchReducer<Branch> = (branch: Branch | undefined, action: AppStateAction) => Branch

export function branchReducer<Name extends keyof AppState>(
  name: Name,
  table: BranchTable<AppState[Name]>,
): BranchReducer<AppState[Name]> {
  return (branch = initialstate[name], action) => {
    const changes = Object.hasOwn(table, action.type) ? table[action.type]?.(branch, action.response, action) : undefined
    return changes ? { ...branch, ...changes } : branch
  }
}

/** The row of an action whose payload becomes one field. */
export const setField =
  <Branch, Field extends keyof Branch>(field: Field) =>
  (_branch: Branch, response: Branch[Field]): Partial<Branch> => {
    const change: Partial<Branch> = {}
    change[field] = response
    return change
  }

/** The row that begins a load; the same action with `response` false ends a load that failed. */
export const setBusy = (_branch: unknown, response: unknown) => ({ isLoading: response !== false })
