/** How the names of amounts end, and those of members' numbers: some services write both as texts. */
const NUMBERS = /(?:bid|price|amount|amt|charges?|balance|due|total|funds|limit|deposit|cost|increment|acv|(?:retail|repair|avg|clean|rought)value|(?:buyer|member)(?:number|id)|high_?bidder)$/i

const numbers = new Map<string, boolean>()

/** Long lists have few names. */
function isNumber(name: string): boolean {
  const known = numbers.get(name) ?? NUMBERS.test(name)
  numbers.set(name, known)
  return known
}

/** Fields of a record that came in another form. A symbol goes along when the record is copied, and shows nowhere. */
const CAME = Symbol('as it came')

type Fields = Record<string, unknown>
type ReadRecord = Fields & { [CAME]?: Fields }

function change(record: ReadRecord, name: string, value?: number): void {
  ;(record[CAME] ??= {})[name] = record[name]
  if (value === undefined) delete record[name]
  else record[name] = value
}

function tidy(answer: unknown): void {
  if (Array.isArray(answer)) return answer.forEach(tidy)
  const record = answer as ReadRecord
  for (const name in record) {
    const value = record[name]
    if (value === null) change(record, name)
    else if (typeof value === 'object') tidy(value)
    else if (typeof value === 'string' && isNumber(name) && value.trim() && isFinite(Number(value))) change(record, name, Number(value))
  }
}

/**
 * Services say "none" with `null` as well as with nothing: a field without a value is left out, and so is a whole answer,
 * so that every default holds. Some answer with a plain text.
 */
export function readAnswer(text: string): unknown {
  try {
    const answer = JSON.parse(text || 'null') ?? undefined
    if (typeof answer === 'object') tidy(answer)
    return answer
  } catch {
    return text
  }
}

/** A flag that came without a value is off; one that did not come says nothing. */
export function flagOf(record: object, name: string): boolean | undefined {
  const { [name]: flag, [CAME]: came = {} } = record as ReadRecord
  return (flag as boolean | undefined) ?? (name in came ? false : undefined)
}

/** What goes back to a service has the fields that it came with, unless somebody has given them another value. */
export function asItCame<T>(value: T): T {
  if (Array.isArray(value)) return value.map(asItCame) as T
  if (typeof value !== 'object' || value === null || 'toJSON' in value) return value
  const { [CAME]: came = {}, ...record } = value as ReadRecord
  const fields = Object.entries(record).map(([name, field]) => [name, name in came && Number(came[name]) === field ? came[name] : asItCame(field)])
  return { ...came, ...Object.fromEntries(fields) } as T
}
