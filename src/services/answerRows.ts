/** One row or document as a service sends it. Nobody behind the converters sees this type. */
export type ServiceRow = Record<string, any>

/** Answers of the live auction and of the queue at the yards stand under one more `data`. */
export interface Wrapped<T> {
  data: T
}

/** The record of an answer, which some services wrap once more. */
export const recordOf = (answer: any): ServiceRow => answer?.data ?? answer ?? {}

/** An answer that is a list itself, or should be. */
export const listOf = (list: unknown): ServiceRow[] => (Array.isArray(list) ? list : [])

/** Documents of a search-index answer. */
export const documentsOf = (answer: any): ServiceRow[] => listOf(answer?.response?.docs)

/** Documents of the answers that come under "result-set" instead. */
export const resultSetOf = (answer: any): ServiceRow[] => listOf(answer?.['result-set']?.docs)

/** Rows of a stored-procedure answer. */
export const rowsOf = (answer: any): ServiceRow[] => listOf(answer?.resultList)
