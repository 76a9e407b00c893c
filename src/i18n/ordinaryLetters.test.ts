/*
 * Checks which words lose their capitals in names of vehicles, in places and in phrases. Each row
 * names the function to call, the text as it arrives and the text that people should read.
 */
import { expect, test } from 'vitest'
import { ordinaryLetters } from './ordinaryLetters'

// Length and vowels decide for vehicles: "ROGUE" can be spoken and changes, "FLHX" has no vowel
// and "SEL" is too short. Makes are rewritten before the small "i" is set, which is why "HYUNDAI
// I30" becomes "Hyundai i30". In a phrase the number counts as the first word, so "4 CYLINDERS"
// continues with a small letter.
test.each<[keyof typeof ordinaryLetters, string, string]>([
  ['vehicle', '2014 NISSAN ROGUE SL', '2014 Nissan Rogue SL'],
  ['vehicle', '2019 BMW X5 XDRIVE40I', '2019 BMW X5 xDrive40i'],
  ['vehicle', '2017 BMW 320 XDRIVE', '2017 BMW 320 xDrive'],
  ['vehicle', '2023 BMW I4 EDRIVE40', '2023 BMW i4 eDrive40'],
  ['vehicle', '2019 HYUNDAI I30 SELECT', '2019 Hyundai i30 Select'],
  ['vehicle', '2001 INFINITI I30', '2001 Infiniti I30'],
  ['vehicle', 'ELANTRA SEL', 'Elantra SEL'],
  ['vehicle', '2019 TOYOTA TACOMA DOUBLE CAB', '2019 Toyota Tacoma Double Cab'],
  ['vehicle', '2015 HARLEY-DAVIDSON XL1200 C', '2015 Harley-Davidson XL1200 C'],
  ['vehicle', '2010 HARLEY-DAVIDSON FLHX', '2010 Harley-Davidson FLHX'],
  ['vehicle', '2021 MINI COOPER S', '2021 MINI Cooper S'],
  ['vehicle', '2012 ŠKODA OCTAVIA', '2012 Škoda Octavia'],
  ['vehicle', '2016 Iveco Daily', '2016 Iveco Daily'],
  ['place', 'CA - LOS ANGELES', 'CA - Los Angeles'],
  ['place', 'YORK', 'York'],
  ['place', '*TX - DALLAS', '*TX - Dallas'],
  ['phrase', 'REAR END', 'Rear end'],
  ['phrase', 'AZ - CERT OF TITLE', 'AZ - Cert of title'],
  ['phrase', '4 CYLINDERS', '4 cylinders'],
  ['phrase', 'Autogaz (GPL)', 'Autogaz (GPL)'],
  ['phrase', 'CAD 12,540', 'CAD 12,540'],
  ['phrase', '\u2068AED\u00a083,930\u2069', '\u2068AED\u00a083,930\u2069'],
  ['phrase', 'VUS', 'VUS'],
  ['phrase', '100 KW', '100 KW'],
])('%s: %s', (kind, text, ordinary) => expect(ordinaryLetters[kind](text)).toBe(ordinary))
