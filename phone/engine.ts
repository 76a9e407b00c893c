/** Takes away what Node.js has and the phones' engine lacks: code that asks for it fails here as it does there. */

const TypedArray = Object.getPrototypeOf(Uint8Array) as typeof Uint8Array
const MISSING: [object, string[]][] = [
  [Array.prototype, ['toSorted']],
  [TypedArray.prototype, ['toSorted', 'toReversed', 'with']],
  [ArrayBuffer.prototype, ['resize', 'resizable', 'maxByteLength']],
  [globalThis, ['FinalizationRegistry', 'SharedArrayBuffer', 'Atomics']],
  [Intl, Object.getOwnPropertyNames(Intl).filter((name) => !['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'].includes(name))],
]
for (const [owner, names] of MISSING) for (const name of names) Reflect.deleteProperty(owner, name)

/** ISO forms, those of mail headers, and what a date says of itself; "01/03/2027" and "Jan 3, 2027" are no dates there. */
const READABLE_DATE = /^([+-]\d\d)?\d{4}(-|$)|^[A-Z][a-z]{2}(, \d| [A-Z])/
const { parse } = Date
Date.parse = (text) => (READABLE_DATE.test(text) ? parse(text) : NaN)
globalThis.Date = new Proxy(Date, {
  construct: (date, values, made) => Reflect.construct(date, values.length === 1 && typeof values[0] === 'string' ? [Date.parse(values[0])] : values, made),
})
Date.prototype.constructor = Date
