/**
 * Compiles a typed or generated query into a function that says whether an index record matches.
 * The text is cut into tokens once, then nested functions read them from a shared position, each
 * leaving it behind what it consumed: alternatives call conjunctions, which call single
 * conditions, which may open a bracket and start over. The finished condition holds no parsing
 * state, so it can be run over many records.
 */
export type FieldValue = string | number | boolean | readonly string[] | null | undefined

export interface IndexRecord {
  fields: Readonly<Record<string, FieldValue>>
  /** Lower-case words that free text is looked up in, each with a blank before it. */
  words: string
  latitude: number
  longitude: number
}

export type Condition = (record: IndexRecord) => boolean

const EVERYTHING: Condition = () => true
/** Nobody types such names before a colon: nearly all have several words. */
const FIELD = /^([a-z]+(_[a-z0-9]+)+|drive|transmission):$/
/**
 * Sticky, so it matches only at lastIndex. Quoted texts, braces and ranges stay whole, and a word
 * keeps the colon behind it, which is how a field name is told from a plain word.
 */
const TOKEN = /\s*(\(|\)|"[^"]*"|\{!?[^}]*\}|\[[^\]]*\]|[^\s()"[\]{}:]+:?|:)/y

/**
 * Reads the query language of the search index: words, `field:value`, ranges, brackets, AND, OR, NOT and distances.
 * Typed text comes through here as well, so whatever cannot be read as a condition counts as words to look for.
 */
export function parseCondition(text: string): Condition {
  const tokens = tokenise(text.trim())
  let at = 0
  const isOperator = (token: string | undefined) => token === 'AND' || token === 'OR' || token === 'NOT'
  const startsField = (token: string | undefined) => token !== undefined && FIELD.test(token)

  // OR binds more loosely than AND, so a b OR c means a and b together, or c.
  function either(): Condition {
    const parts = [all()]
    while (tokens[at] === 'OR') {
      at += 1
      parts.push(all())
    }
    return parts.length === 1 ? parts[0]! : (record) => parts.some((part) => part(record))
  }

  // Conditions that merely stand side by side are joined as if by AND. With none at all, as in an
  // empty pair of brackets, every record passes, because every holds for an empty list.
  function all(): Condition {
    const parts: Condition[] = []
    while (at < tokens.length && tokens[at] !== ')' && tokens[at] !== 'OR') {
      if (tokens[at] === 'AND') at += 1
      else parts.push(one())
    }
    return parts.length === 1 ? parts[0]! : (record) => parts.every((part) => part(record))
  }

  function one(): Condition {
    const token = tokens[at++]!
    if (token === 'NOT') {
      // A NOT at the end, as while somebody is still typing, restricts nothing.
      if (at >= tokens.length) return EVERYTHING
      const negated = one()
      return (record) => !negated(record)
    }
    if (token === '(') {
      const inner = either()
      // The closing bracket is optional, so an unfinished query still gives a condition.
      if (tokens[at] === ')') at += 1
      return inner
    }
    if (token.startsWith('{')) return localParameters(token)
    // The tokeniser splits *:* after the colon, so the match-all query arrives as two tokens.
    if (token === '*:' && tokens[at] === '*') {
      at += 1
      return EVERYTHING
    }
    if (startsField(token)) return fieldCondition(token.slice(0, -1))
    return words(token)
  }

  function fieldCondition(name: string): Condition {
    if (tokens[at] !== '(') return value(name)
    at += 1
    const parts: Condition[] = []
    let every = false
    while (at < tokens.length && tokens[at] !== ')') {
      if (isOperator(tokens[at])) every ||= tokens[at++] === 'AND'
      else parts.push(value(name))
    }
    at += 1
    return (record) => (every ? parts.every((part) => part(record)) : parts.some((part) => part(record)))
  }

  function value(name: string): Condition {
    const token = tokens[at++]
    // A field name with nothing behind it matches no record.
    if (token === undefined || token === ')') return () => false
    if (token.startsWith('[')) return range(name, token.slice(1, -1))
    if (token.startsWith('"')) return equals(name, token.slice(1, -1))
    // Facet values come unquoted when they are chosen as quick picks: FRONT END is one value.
    let whole = token
    // Unquoted words are gathered until an operator, a bracket or the next field name, so
    // damage_desc:FRONT END AND drive:4WD compares the damage with FRONT END.
    while (at < tokens.length && !isOperator(tokens[at]) && !'()'.includes(tokens[at]!) && !startsField(tokens[at])) {
      whole += ` ${tokens[at++]}`
    }
    return equals(name, whole)
  }

  return tokens.length ? either() : EVERYTHING
}

function tokenise(text: string): string[] {
  const tokens: string[] = []
  let at = 0
  while (at < text.length) {
    // A failed match resets lastIndex to 0, so the position is kept in a variable and set anew
    // each round.
    TOKEN.lastIndex = at
    const match = TOKEN.exec(text)
    if (match) {
      tokens.push(match[1]!)
      at = TOKEN.lastIndex
    } else {
      // Skips a character that starts no token, such as a quote without a partner; this also
      // guarantees that the loop ends.
      at += 1
    }
  }
  return tokens
}

function words(token: string): Condition {
  // The blank in front means that a search hits the beginning of a word: cor finds corvette, but
  // vette does not. A quoted phrase must occur as it stands.
  const sought = ` ${token.replace(/^"|["*:]+$/g, '').trim().toLowerCase()}`
  if (sought === ' ') return EVERYTHING
  const joined = sought.replaceAll('-', '')
  // The form without hyphens lets f-150 find f150. A lone hyphen would shrink to a single blank,
  // which occurs in the words of every lot, hence the check.
  return ({ words: known }) => known.includes(sought) || (joined !== ' ' && known.includes(joined))
}

const comparable = (value: unknown) => String(value).toLowerCase()

/**
 * Compares as lower-case text, so the number 2015 equals the typed 2015. A lone * asks only that
 * the field has a value, a trailing one compares beginnings, and a list matches when one of its
 * entries does.
 */
function equals(name: string, wanted: string): Condition {
  const sought = comparable(wanted)
  if (sought === '*') return ({ fields }) => fields[name] !== undefined && fields[name] !== null
  const matches = sought.endsWith('*')
    ? (value: unknown) => comparable(value).startsWith(sought.slice(0, -1))
    : (value: unknown) => comparable(value) === sought
  return ({ fields }) => {
    const value = fields[name]
    if (value === undefined || value === null) return false
    return Array.isArray(value) ? value.some(matches) : matches(value)
  }
}

function range(name: string, limits: string): Condition {
  // A missing limit counts as *, so [40000 TO *] is open upwards. Both ends are included.
  const [low = '*', high = '*'] = limits.split(/\s+TO\s+/i).map((limit) => limit.trim().replace(/^"|"$/g, ''))
  // Taken once when the query is read, so that one search measures NOW by the same instant for all
  // its records.
  const now = `${new Date().toISOString().slice(0, 19)}Z`
  const limit = (text: string) => (text === '*' || text === '' ? null : text === 'NOW' ? now : text)
  const from = limit(low)
  const to = limit(high)
  return ({ fields }) => {
    const value = fields[name]
    if (value === undefined || value === null) return false
    // Numbers must be compared as numbers, since 9000 comes after 40000 as text. Other values are
    // compared as text, which orders dates correctly when both are in the same ISO form.
    if (typeof value === 'number') return (from === null || value >= Number(from)) && (to === null || value <= Number(to))
    const text = String(value)
    return (from === null || text >= from) && (to === null || text <= to)
  }
}

/** Distance filters select; all other parameters in braces only steer how the index counts. */
function localParameters(token: string): Condition {
  if (!token.startsWith('{!geofilt')) return EVERYTHING
  const [latitude, longitude] = (/pt=([\d.,-]+)/.exec(token)?.[1] ?? '').split(',').map(Number)
  const distance = Number(/\bd=([\d.]+)/.exec(token)?.[1])
  // A filter without a readable position or a distance above 0 lets every record through instead
  // of none.
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude) || !(distance > 0)) return EVERYTHING
  return (record) => milesBetween(latitude!, longitude!, record.latitude, record.longitude) <= distance
}

/**
 * The haversine formula: half gives the squared sine of half an angle, and 7917.5 is the earth's
 * diameter in miles. One degree of latitude comes out at about 69.1 miles.
 */
export function milesBetween(latitude1: number, longitude1: number, latitude2: number, longitude2: number): number {
  const radians = Math.PI / 180
  const half = (angle: number) => Math.sin((angle * radians) / 2) ** 2
  const chord = half(latitude2 - latitude1)
    + Math.cos(latitude1 * radians) * Math.cos(latitude2 * radians) * half(longitude2 - longitude1)
  return 7917.5 * Math.asin(Math.sqrt(chord))
}
