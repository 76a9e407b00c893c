/*
 * Follows an invoice through the screens: one test opens its document and pays it with a new card,
 * the other reaches it from a web page. The results are checked below the screens too, in what the
 * device was asked to open and in the sandbox's ledger.
 */
import { expect, test } from '@jest/globals'
import { Platform } from 'react-native'
import { siteOf } from '../sandbox/data/sites'
import { openApplication } from './application'
import { device } from './device/device'
import { button, chooseRegion, control, goBack, library, press, signIn, text, title, typeCard, webPageAsks } from './steps'

test('a member takes the document of an invoice along, and pays it with a new card', async () => {
  const world = sandbox.world()
  await openApplication()
  await chooseRegion()
  await signIn('owing')
  await press(control('Dashboard_Member Payments'))
  await press(button(/: 2012 Mercedes-Benz/))
  await press(control('viewInvoice'))
  // Only Android goes through the case without a viewer. The flag is set back so that the next
  // press can open the document.
  if (Platform.OS === 'android') {
    device.hasPdfViewer = false
    await press(control('payments.document.download'))
    await text('No application on this device opens PDF documents.')
    device.hasPdfViewer = true
  }
  await press(control('payments.document.download'))
  // The list must match as a whole, so the attempt without a viewer may not have left an entry.
  expect(device.opened).toEqual([expect.stringMatching(/invoice-5409029.pdf$/)])

  await goBack()
  await press(control('payNow'))
  await press(control('payChosen'))
  await press(control('method_CRDCARD'))
  await typeCard()
  await press(control('reviewCard'))
  await press(control('confirmAndPay'))
  await text('Success!')
  const { payments } = world.ledger.account(world.members.find(({ user }) => user === 'owing')!, siteOf('QXVLUS')!)
  // Exactly one: a payment that was booked twice would fail here.
  expect(payments).toHaveLength(1)
})

test('an invoice of the web page of payments due opens in the application', async () => {
  await openApplication()
  await chooseRegion('United Kingdom')
  await signIn()
  await press(control('Dashboard_Payments Due'))
  await webPageAsks('https://other.example/en/invoice/pdf?invoiceNumber=5409029')
  await title('Invoice Details')
  await library().waitFor(() => expect(library().screen.container.queryAll(({ type }) => type === 'RNPDFPdfView')).toHaveLength(1))
})
