/** A Finnish bank reference: a number and its check digit. Banks take no fewer than four digits. */
export function bankReference(number = 100 + Math.floor(Math.random() * 9_999_901)): string {
  const digits = [...String(number)].reverse().map(Number)
  const sum = digits.reduce((total, digit, place) => total + digit * [7, 3, 1][place % 3], 0)
  return `${number}${(10 - (sum % 10)) % 10}`
}
