/** Amounts, by the words of their names in all dialects. */
const AMOUNT = /bid$|bid(amount|increment|amt)|amount|amt$|price|charge|balance|due$|funds|limit|total_bill|deposit|value$|acv$|cost|due_amount|high_bid/i
/** Member numbers, and those of whoever leads. */
const MEMBER = /(buyer|member|bidder)_?(number|nbr|num|id)$|^user_?id$|high_bidder$/i
/** Counts and positions that share a word with them. */
const NO_AMOUNT = /count|status|flag/i

/** Here a `false` is the answer itself, and no service leaves it out. */
const ANSWERS = new Set(['termsNConditions', 'termsnConditions', 'securityQuestionsPresent'])
const WHOLE_ANSWERS = ['/bid-eligibility/']

const isNothing = (value: unknown) => value === '' || value === 0 || value === false || (Array.isArray(value) && value.length === 0)

function sparseField(name: string, value: unknown): unknown {
  if (isNothing(value)) return ANSWERS.has(name) ? value : null
  if (typeof value === 'number') return (AMOUNT.test(name) || MEMBER.test(name)) && !NO_AMOUNT.test(name) ? String(value) : value
  return sparseRecord(value)
}

function sparseRecord(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(sparseRecord)
  if (typeof value !== 'object' || value === null || value instanceof Date || Buffer.isBuffer(value)) return value
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, sparseField(name, field)]))
}

/**
 * An answer as some services write it: what is empty, 0 or `false` is `null`, and amounts and member numbers are texts.
 * All of that is allowed, so every journey has to pass with it too.
 */
export function sparse(path: string, answer: unknown): unknown {
  if (WHOLE_ANSWERS.includes(path) || typeof answer === 'boolean') return answer
  return isNothing(answer) ? null : sparseRecord(answer)
}
