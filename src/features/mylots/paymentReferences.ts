/** Milliseconds from the start of the Gregorian calendar, from which these identifiers count, to 1970. */
const EPOCH = 12_219_292_800_000n
const TICKS_PER_MILLISECOND = 10_000n

const hex = (bytes: Iterable<number>) => [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('')

/** A UUID that tells when it was made (version 1); eight random bytes keep it unique. */
export function timeUuid(now: number, random: Uint8Array): string {
  const time = ((BigInt(now) + EPOCH) * TICKS_PER_MILLISECOND).toString(16).padStart(15, '0')
  const [first, second, ...node] = random
  // The marks of the variant, and of a node that is no network card.
  const sequence = hex([(first & 0x3f) | 0x80, second])
  return [time.slice(7), time.slice(3, 7), `1${time.slice(0, 3)}`, sequence, hex([node[0] | 0x01, ...node.slice(1)])].join('-')
}

/** A Finnish bank reference: a number and its check digit. Banks take no fewer than four digits. */
export function bankReference(number = 100 + Math.floor(Math.random() * 9_999_901)): string {
  const digits = [...String(number)].reverse().map(Number)
  const sum = digits.reduce((total, digit, place) => total + digit * [7, 3, 1][place % 3], 0)
  return `${number}${(10 - (sum % 10)) % 10}`
}
