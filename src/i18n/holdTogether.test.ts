/*
 * Compares texts with their unbreakable forms, where an underscore stands for a no-break space.
 */
import { expect, test } from 'vitest'
import { holdTogether } from './holdTogether'

test.each([
  ['Up to 10 MB, not 5', 'Up to 10_MB, not 5'],
  ['Mehr als 400 000 Fahrzeuge', 'Mehr als 400_000_Fahrzeuge'],
  ['zostały #{count} dni', 'zostały #{count}_dni'],
  ['Enintään #{size} Mt.', 'Enintään #{size}_Mt.'],
  ['Hasta #{size} MB, a las 6:00 p. m.', 'Hasta #{size}_MB, a las 6:00_p._m.'],
  ['Appuyez sur « Payer » : 3 factures', 'Appuyez sur «_Payer_»_: 3_factures'],
  ['dans l’onglet « À payer »', 'dans l’onglet «_À_payer_»'],
  ['Лот № #{number}', 'Лот №_#{number}'],
  ['Osta heti -hintaan', 'Osta heti ‑hintaan'],
  ['Osta heti - tai huuda', 'Osta heti - tai huuda'],
])('"%s" breaks only where it may', (text, held) => {
  // The Finnish ending gets a no-break hyphen, which stays as it is here; a hyphen with a blank
  // after it is left alone.
  expect(holdTogether(text).replaceAll('\u00a0', '_')).toBe(held)
})
