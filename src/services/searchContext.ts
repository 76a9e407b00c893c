/** The numbers of a list's rows in their order: the lot page steps through them. */
export interface SearchContext {
  lotIds: number[]
}
