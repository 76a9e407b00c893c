/*
 * Serves the web pages and PDFs that the application opens in a web view or frame, and stands in
 * for some outside services. The builders make a body of markup and hand it to page, which escapes
 * the title and name but inserts the body as it is, so text has to be escaped before it goes in.
 * sitePage adds the brand of the site and turns the string into a reply. Buttons lead back to the
 * application by link or by message. Signing in, signing out, paying and making card tokens act on
 * shared state; the other pages only show it.
 */
import type { Lot } from '../data/lots'
import { lotName } from '../data/lots'
import { siteOf } from '../data/sites'
import { FILMED_LOT } from '../pictures/lotVideo'
import { html, Refused, Reply, type Exchange, type Routes } from '../server/exchange'
import { findMember, passwordFits } from './account'
import { lotPictures } from './lotPictures'
import { makePdf } from './pdf'

/**
 * Writes the five characters with a meaning in HTML as numeric references: "<" becomes &#60;. Use
 * it once for each text, since a second pass would turn the "&" of the first into &#38; and show
 * the code to the reader.
 */
const escape = (text: unknown) => String(text).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`)

/**
 * The rules take their main colour from --brand, which is not set here: page defines it just
 * before this text.
 */
const STYLE = `
  :root { color-scheme: light; font: 16px/1.5 system-ui, -apple-system, "Segoe UI", Roboto, sans-serif; color: #1d2733; background: #f2f5f9 }
  * { box-sizing: border-box } body { margin: 0 }
  header { background: var(--brand); color: #fff; padding: 16px 24px; font-weight: 700; letter-spacing: .02em }
  main { max-width: 720px; margin: 16px auto; width: calc(100% - 32px); padding: 24px; background: #fff; border-radius: 12px; box-shadow: 0 1px 4px #1d273322 }
  h1 { font-size: 1.5rem; margin: 0 0 8px } h2 { font-size: 1.1rem; margin: 24px 0 8px }
  p { margin: 0 0 16px } a { color: var(--brand) } img { width: 100%; border-radius: 8px }
  table { width: 100%; border-collapse: collapse } td { padding: 8px 0; border-bottom: 1px solid #e4e9f0 } td:last-child { text-align: right; font-weight: 600 }
  .button { display: inline-block; min-height: 44px; padding: 10px 20px; margin: 0 8px 8px 0; border: 1px solid var(--brand); border-radius: 8px;
    background: var(--brand); color: #fff; font: inherit; font-weight: 600; text-decoration: none; cursor: pointer } .quiet { background: #fff; color: var(--brand) }
`
/**
 * Body and brand go in unchanged, so the body must be finished markup and the brand a CSS colour.
 * The tags of head and body are left out because an HTML parser opens both by itself.
 */
function page(title: string, body: string, brand = '#1c4ece', name = 'Sandbox Auctions'): string {
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1">
<title>${escape(title)}</title><style>:root{--brand:${brand}}${STYLE}</style><header>${escape(name)}</header><main><h1>${escape(title)}</h1>${body}</main></html>`
}

/**
 * Builds a table of two columns from pairs and escapes both sides. The cells and rows have no
 * closing tags, which HTML permits: the next cell, row or the end of the table closes them. A
 * missing value would be printed as "undefined", so callers put in a word such as None.
 */
const rows = (entries: [string, unknown][]) => `<table>${entries.map(([label, value]) => `<tr><td>${escape(label)}<td>${escape(value)}`).join('')}</table>`

/**
 * Returns a plain string in the default colours, as no exchange is at hand to tell the site.
 */
export const maintenancePage = () =>
  page('We are back shortly', '<p>Our services are being updated. Your bids and purchases are safe.</p><p>Please try again in a few minutes.</p>')

/**
 * Needs a lot that exists; the route checks this before. The result is a string without the brand
 * of a site, and the caller makes a reply of it.
 */
export function conditionReportPage(lot: Lot, address: string): string {
  // The fourth view is used as the picture of the damage, so lotPictures has to give at least
  // four. Its address starts with "//" and follows the scheme of the page.
  const pictures = lotPictures(address, lot)
  // CERT-D stands for both answers: a lot with it starts and drives. With CERT-S alone the table
  // says Yes and No, with neither Not tested and No.
  const drives = lot.highlights.includes('CERT-D')
  return page('Condition report', `
    <p>${escape(lotName(lot))}, lot ${lot.number}</p><img alt="Damage" src="//${escape(pictures.views[3]!.url)}">
    <h2>Engine and drive</h2>${rows([['Engine starts', drives || lot.highlights.includes('CERT-S') ? 'Yes' : 'Not tested'], ['Drives', drives ? 'Yes' : 'No'], ['Transmission', lot.transmission], ['Keys', lot.hasKeys ? 'Yes' : 'No']])}
    <h2>Body</h2>${rows([['Primary damage', lot.damage.name], ['Secondary damage', lot.secondaryDamage?.name ?? 'None'], ['Airbags deployed', lot.damage.kind === 'front' ? 'Yes' : 'No'], ['Grade', lot.grade ?? 'Not graded']])}`)
}

/** Turns the frames of an outside view while the finger or the mouse moves across it. */
export function turningPage(folder: string, file: string, count: number): string {
  const frames = JSON.stringify(Array.from({ length: Math.min(Math.max(count, 1), 72) }, (_, index) => folder + file.replace('{index}', String(index)))).replace(/</g, '\\u003c')
  // A move of more than 40 pixels turns the view by one frame, and the count of pixels starts
  // again from there. Adding the length before the remainder makes the view wrap backwards: with
  // 36 frames, -1 becomes 35. All frames are fetched at the start so that turning need not wait
  // for them. Without touch-action:none a browser would take the finger's movement for scrolling.
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width,initial-scale=1"><title>360 view</title>
<style>body{margin:0;background:#111;height:100vh;display:grid;place-items:center;touch-action:none}img{max-width:100%;max-height:100vh;user-select:none;-webkit-user-drag:none;cursor:grab}</style>
<img id="view" alt="Vehicle from all sides"><script>const frames=${frames},view=document.getElementById('view');let at=0,from=null
const show=(index)=>{at=(index+frames.length)%frames.length;view.src=frames[at]};show(0);frames.forEach((frame)=>{new Image().src=frame})
onpointerdown=(event)=>{from=event.clientX};onpointerup=()=>{from=null};onpointermove=(event)=>{if(from!==null&&Math.abs(event.clientX-from)>40){show(at+(event.clientX>from?1:-1));from=event.clientX}}</script></html>`
}

/**
 * Owners and recalls are worked out from the lot number, so a lot shows the same ones at each
 * visit. Lot 14 has 1 + 14 % 4 = 3 owners and, as 14 divides by 7, one open recall. The last event
 * bears the current year in UTC and moves with the clock.
 */
export function historyReportPage(vin: string, lot: Lot | undefined): string {
  // Without a lot the page can name only the VIN it was asked for.
  if (!lot) return page('Vehicle history', `<p>No report is available for ${escape(vin)}.</p>`)
  const owners = 1 + (lot.number % 4)
  return page('Vehicle history', `
    <p>${escape(lotName(lot))}<br>VIN ${escape(vin)}</p>
    ${rows([['Owners', owners], ['Accidents reported', lot.damage.left < 0.6 ? 1 : 0], ['Last odometer reading', `${lot.odometer.toLocaleString('en')} ${lot.site.distanceUnit}`], ['Open recalls', lot.number % 7 === 0 ? 1 : 0]])}
    <h2>Events</h2>${rows([[String(lot.year), 'First registration'], [String(lot.year + 1), 'Service inspection'], [String(new Date().getUTCFullYear()), lot.damage.name]])}`)
}

/** Leads back to the application: by its own kind of link on a phone, by a message to the page around it in a browser. */
const returnButton = (label: string, address: string, quiet = false) =>
  `<a class="button${quiet ? ' quiet' : ''}" href="${escape(address)}" onclick="if(parent!==window){parent.postMessage({returnAddress:this.getAttribute('href')},location.origin);return false}">${escape(label)}</a>`

/**
 * Keyed by site code; sites without an entry share the brand that sitePage falls back to.
 */
const BRANDS: Record<string, [name: string, colour: string]> = { WRKHUS: ['Wreckhaven', '#d50000'], DEZUVI: ['Vyrda', '#231f20'] }

/**
 * The pair holds the name first and the colour second, while page takes the colour before the
 * name.
 */
function sitePage({ site }: Exchange, title: string, body: string): Reply {
  const [name, colour] = BRANDS[site.code] ?? ['Qarvel', '#005abc']
  return html(page(title, body, colour, name))
}

/**
 * A lot that is gone gets a page of its own and not a refusal, since a person reads the answer.
 * The currency is that of the lot's site, which need not be the site asked.
 */
function lotPage(exchange: Exchange): Reply {
  const lot = exchange.world.lot(exchange.parameters.lot)
  if (!lot) return sitePage(exchange, 'Lot not found', '<p>This lot is no longer listed.</p>')
  return sitePage(exchange, lotName(lot), `<img alt="" src="//${escape(lotPictures(exchange.address, lot).views[0]!.url)}">
    ${rows([['Lot', lot.number], ['Current bid', `${lot.currentBid} ${lot.site.currency}`], ['Damage', lot.damage.name], ['Location', lot.yard.name]])}`)
}

/** The bank's question to the holder of a card; its answer reaches the service before the application. */
export const cardConfirmationPage = () => page('Is this you?', `<p>Your bank asks whether you are making this payment.</p>
  <button class="button" onclick="answer(true)">Pass</button><button class="button quiet" onclick="answer(false)">Fail</button>
  <script>async function answer(passed) {
    await fetch('', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify({ passed }) })
    const message = JSON.stringify(passed ? { data: { ActionCode: 'SUCCESS' } } : { data: { ActionCode: 'FAILURE' }, ErrorDescription: 'Your bank has not confirmed this payment.' })
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(message)
    else parent.postMessage(message, location.origin)
  }</script>`, '#1c4ece', 'Your bank')

/** The sheet of a wallet: agreeing leads back with an authorisation, closing it with none. */
function walletPage(asked: URLSearchParams): string {
  // Finds which parameter must carry the shop's identifier: GPAY needs googlePayMerchantId, and a
  // wallet that is not listed, or none at all, needs token.
  const identifier = { APLPAY: 'merchantIdentifier', GPAY: 'googlePayMerchantId' }[asked.get('wallet') ?? ''] ?? 'token'
  // The country has to be two capital letters: US passes, while USA, us and a missing one do not.
  // The page for a failed check has no button, so nothing is sent back to the application.
  if (!/^[A-Z]{2}$/.test(asked.get('countryCode') ?? '') || !asked.get(identifier)) return page('Wallet', '<p>This shop is not known.</p>', '#253b80', 'Wallet')
  // The nonce is made of the wallet and its token, so GPAY with token abc gives wallet-GPAY-abc.
  const answer = new URLSearchParams({
    nonce: `wallet-${asked.get('wallet')}-${asked.get('token')}`, email: 'wallet@sandbox.example',
    addressLine1: '1 Market Street', city: 'Dallas', state: 'TX', country: 'USA', zip1: '75201', description: 'wallet@sandbox.example',
  })
  // Copies three fields out of the full answer, so that both buttons carry the same nonce. The
  // three names must be among those set above.
  const withoutAddress = new URLSearchParams(['nonce', 'email', 'description'].map((name) => [name, answer.get(name)!]))
  // An empty merchant falls back to the default title just as a missing one does, hence || and not
  // ??.
  return page(asked.get('merchant') || 'Sandbox Auctions', `<p>${escape(asked.get('total'))} ${escape(asked.get('currency'))}</p>
    ${returnButton('Authorise', `rareveroz://wallet?${answer}`)}${returnButton('Without address', `rareveroz://wallet?${withoutAddress}`, true)}${returnButton('Cancel', 'rareveroz://wallet?', true)}`, '#253b80', 'Wallet')
}

/** Where a shipper takes an order; it leads back to the address that the quote was asked with. */
function shipperPage(asked: URLSearchParams): string {
  // Each has its own way back, and not all of them name the order.
  const back = (status: string) => asked.get('shipper') === 'haulMatch'
    ? `${asked.get('back')}/thanks/${status}`
    : `${asked.get('back')}/shipping/return?${new URLSearchParams({ ref: asked.get('ref') ?? '', status })}`
  // With haulMatch the status is part of the path and the reference is left out: back address x
  // gives x/thanks/ordered. Others get both as a query, as in
  // x/shipping/return?ref=7&status=ordered.
  return page('Ship your vehicle', `<p>Reference ${escape(asked.get('ref'))}</p>
    ${returnButton('Order', back('ordered'))}${returnButton('Cancel', back('cancelled'), true)}`, '#0b6b53', asked.get('shipper') ?? 'Shipper')
}

/** What a member owes, for whoever has signed in to the web site; each invoice opens in the application. */
function paymentsDuePage(exchange: Exchange): Reply {
  // The same address serves both states: a sign-in form without a member, the list of invoices
  // with one.
  const { member, world, site, address } = exchange
  if (!member) {
    // The form is sent by script as JSON to processLogin under the web path of the site. A good
    // answer reloads this address, which then can show the invoices; after a refusal the form
    // stays as it is.
    return sitePage(exchange, 'Sign in', `<form onsubmit="signIn(event)"><p><input name="username" aria-label="Username" placeholder="Username"></p>
      <p><input name="password" type="password" aria-label="Password" placeholder="Password"></p><button class="button">Sign in</button></form>
      <script>async function signIn(event) {
        event.preventDefault()
        const answer = await fetch('${site.web}/processLogin', { method: 'POST', headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(Object.fromEntries(new FormData(event.target))) })
        if (answer.ok) location.reload()
      }</script>`)
  }
  const owed = world.ledger.owed(member, site)
  // Amounts are kept in hundredths, so 12345 left is shown as 123.45. The due date is the day in
  // UTC, cut from the first ten characters of the ISO text. invoiceLink is declared further down,
  // which works because this runs only when a request comes.
  const lines = owed.map(({ number, text, left, due }) => `<tr><td>${escape(text)}<br>${invoiceLink(`//${address}${site.web}/invoice/pdf?invoiceNumber=${number}`, number)}
    <td>${(left / 100).toFixed(2)} ${site.currency}<br>${due.toISOString().slice(0, 10)}`)
  return sitePage(exchange, 'Payments due', owed.length ? `<table>${lines.join('')}</table>` : '<p>You owe nothing.</p>')
}

/**
 * Posts this.href, which the browser has completed with the scheme, because the address given
 * starts with "//". returnButton posts its attribute as written instead.
 */
const invoiceLink = (address: string, number: number) =>
  `<a href="${escape(address)}" onclick="if(parent!==window){parent.postMessage({returnAddress:this.href},location.origin);return false}">Invoice ${number}</a>`

/**
 * Makes a title of the last piece of a path: /help/termsOfUse.html becomes "terms Of Use" and
 * bid-fees_2.pdf becomes "bid fees 2". A path without pieces gives Welcome. The extension has to
 * go first, before the other signs are turned into blanks.
 */
const titleOf = (path: string) => (path.split('/').filter(Boolean).pop() ?? 'Welcome').replace(/\.\w+$/, '').replace(/[-_]+/g, ' ').replace(/([a-z])([A-Z])/g, '$1 $2')

/**
 * Makes the document at the moment it is asked for, so no file has to exist under the name. The
 * name is decoded first, or %20 would show in the title.
 */
const pdfPage = ({ parameters }: Exchange) =>
  new Reply(200, makePdf(titleOf(decodeURIComponent(parameters.name!)), ['Sandbox Auctions']), 'application/pdf')

/**
 * paymentPage stands under both methods because the form arrives by POST and its own Pay link
 * comes back by GET.
 */
export const webPageRoutes: Routes = {
  'POST /processLogin': ({ world, body, signIn }) => {
    const member = findMember(world, body.username)
    // An unknown user and a wrong password get the same answer, so it does not tell which of the
    // two was wrong. The member is signed in only after both checks.
    if (!member || !passwordFits(body.password, member)) throw new Refused(401, { errorId: 'BAD_CREDENTIALS' })
    signIn(member)
    return {}
  },
  'GET /logout': ({ signOut }) => signOut(),
  'GET /:locale/paymentsDue/': paymentsDuePage,
  'GET /lot/:lot': lotPage,
  'GET /condition-report/lot/:lot': (exchange) => {
    // The builder of the report cannot do without a lot, so a missing one is dealt with here.
    const lot = exchange.world.lot(exchange.parameters.lot)
    if (!lot) return sitePage(exchange, 'Condition report', '<p>There is no report for this lot.</p>')
    return html(conditionReportPage(lot, exchange.address))
  },
  'GET /documents/:name': pdfPage,
  'GET /Content/uk/en/PDFs/:name': pdfPage,
  'GET /content/us/en/_forms/:name': pdfPage,
  'POST /pay': paymentPage,
  'GET /pay': paymentPage,
  'GET /identify': (exchange) => {
    // Status and id travel together in one parameter: id 7 gives signed-7 or cancelled-7.
    const back = (status: string) => `rareveroz://mydocuments?tupasUuid=${status}-${encodeURIComponent(exchange.query.get('id') ?? '')}`
    return sitePage(exchange, 'Confirm who you are', `<p>Your bank confirms your identity to us.</p>
      ${returnButton('Confirm', back('signed'))}${returnButton('Cancel', back('cancelled'), true)}`)
  },
  // Every other address of the web sites: terms, help, store pages, and the Brazilian site with its ways to the others.
  'GET *': (exchange) => {
    const { parameters, address } = exchange
    if (parameters.host === '/m/br') {
      // The four codes must be known to siteOf, and the countries of their sites must have an
      // entry in both LANGUAGES and COUNTRY_NAMES, or a link would read "undefined".
      const links = ['QXVLUK', 'QXVLUS', 'QXVLDE', 'QXVLES'].map((code) => siteOf(code)!)
        .map(({ web, country }) => `<a class="button quiet" href="//${escape(address)}${web}/?languageCode=${LANGUAGES[country]}">${escape(COUNTRY_NAMES[country])}</a>`)
      return html(page('Veículos em leilão', `<p>Encontre o seu próximo carro. Esta página é o site móvel do Brasil.</p><h2>Outros países</h2>${links.join('')}`, '#005abc', 'Qarvel Brasil'))
    }
    // The path supplies the title, so each address shows a page that can be told from the others.
    return sitePage(exchange, titleOf(parameters.path!), '<p>This page stands in for the one on the public web site.</p>')
  },
}

/**
 * Both tables are declared after the routes that read them. This works because the routes run only
 * after the whole module has been loaded.
 */
const LANGUAGES: Record<string, string> = { UK: 'en-UK', US: 'en-US', DE: 'de-de', ES: 'es-ES' }
const COUNTRY_NAMES: Record<string, string> = { UK: 'United Kingdom', US: 'United States', DE: 'Germany', ES: 'Spain' }

/** Pays what the form names; the return address is only a hint, the invoices tell. */
function paymentPage(exchange: Exchange): Reply {
  // Works in two steps. The first request brings amount and invoices in its body and gets a page
  // whose Pay link names the invoices in confirm; following that link calls this function again,
  // and then the invoices are paid.
  const { body, world } = exchange
  const invoices = encodeURIComponent(String(body.invoices ?? ''))
  // The query is already decoded here, so the commas are back: 12,15 pays invoice 12 and then 15.
  const paid = exchange.query.get('confirm')
  if (paid) {
    for (const invoice of paid.split(',')) world.payInvoice(Number(invoice))
    return sitePage(exchange, 'Thank you', `<p>The payment was received.</p>${returnButton('Return to the application', 'rareveroz://payment?paymentStatus=success')}`)
  }
  // The amount comes in cents, so 12550 is shown as €125.50; a missing amount, or one that is no
  // number, is shown as €0.00. It serves for display only, as the Pay link passes on just the
  // invoices.
  return sitePage(exchange, 'Pay your invoices', `${rows([['Amount', `€${((Number(body.amount) || 0) / 100).toFixed(2)}`], ['Invoices', body.invoices ?? '']])}
    <p></p><a class="button" href="pay?confirm=${invoices}">Pay</a>${returnButton('Cancel', 'rareveroz://payment?paymentStatus=cancel', true)}`)
}

/** Services of other companies that the application asks. */
export const outsideRoutes: Routes = {
  /** The card processor: number, expiry and code arrive encrypted with the key that the payment services hand out. */
  'POST /card-tokens': ({ world, body }) => {
    // No token means that the card could not be read; the refusal keeps an empty token from
    // reaching the caller.
    const token = world.cards.tokenise(body.encryptedCard)
    if (!token) throw new Refused(400, { errorId: 'CARD_NOT_READABLE' })
    return { token }
  },
  'GET /wallet': ({ query }) => html(walletPage(query)),
  'GET /shipper': ({ query }) => html(shipperPage(query)),
  'GET /geoip': () => ({ countryCode: 'US', region: 'TX', city: 'Dallas' }),
  'GET /embed/:video': ({ address }) => html(`<title>Tutorial</title><body style="margin:0;background:#000">
<video src="http://${address}/pictures/${FILMED_LOT}/video.webm" controls loop style="width:100%;height:100vh"></video>`),
  'GET /youtube/v3/playlistItems': ({ address }) => ({
    items: ['How to search for a vehicle', 'How to bid', 'How to pick up your vehicle'].map((title, index) => ({
      id: `video-${index + 1}`,
      snippet: {
        title, description: title, resourceId: { videoId: `sandbox-${index + 1}` },
        thumbnails: Object.fromEntries(['default', 'medium', 'high'].map((size) => [size, { url: `http://${address}/pictures/${FILMED_LOT}/${['front', 'damage', 'rear'][index]}.svg` }])),
      },
    })),
  }),
}

