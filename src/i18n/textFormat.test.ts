/*
 * Pairs texts in the capitals of the services with the spelling expected on screen.
 */
import { expect, test } from 'vitest'
import { textFormat } from './textFormat'

// Words with digits, such as "E450", are expected to keep their capitals, and a name already in
// small letters to stay as it is.
test.each([
  ['2012 FORD E450 SUPER DUTY CUTAWAY', '2012 Ford E450 Super Duty Cutaway'],
  ['2013 BMW X5 XDRIVE30D', '2013 BMW X5 XDRIVE30D'],
  ['2010 HARLEY-DAVIDSON FLHX', '2010 Harley-Davidson FLHX'],
  ['2016 Tata Tiago', '2016 Tata Tiago'],
])('%s is a vehicle', (sent, shown) => expect(textFormat.vehicleName(sent)).toBe(shown))

test.each([['REAR END', 'Rear end'], ['GAS', 'Gas'], ['AWD', 'AWD'], ['CAT N - REPAIRABLE', 'Cat N - repairable'], ['EURO 6', 'EURO 6'], ['Yes', 'Yes']])('%s reads %s', (sent, shown) =>
  expect(textFormat.ordinaryLetters(sent)).toBe(shown))
