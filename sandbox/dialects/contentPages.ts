import type { Lot } from '../data/lots'
import { html, Refused, type Exchange, type Routes } from '../server/exchange'
import { lotPictures } from './lotPictures'

type Texts = Record<string, { en: string; de: string }>

/** Blocks that the application shows inside its own screens. */
const BLOCKS: Texts = {
  'about-us': {
    en: '<h1>About us</h1><p>We sell vehicles for insurers, fleets and private owners, every working day.</p>',
    de: '<h1>Über uns</h1><p>Wir verkaufen Fahrzeuge für Versicherungen, Flotten und private Besitzer, an jedem Werktag.</p>',
  },
  'Notifications.html': {
    en: '<p>Our yards close at noon on public holidays.</p>',
    de: '<p>An Feiertagen schließen unsere Plätze um 12 Uhr.</p>',
  },
}

const TERMS: Texts = {
  'memberterms.html': {
    en: '<h1>Member terms</h1><h2>Bids</h2><p>A bid binds you until a higher one is placed.</p><h2>Payment</h2>'
      + '<p>Invoices are due within three working days of the sale.</p><h2>Pickup</h2><p>Vehicles that are not collected in time cost storage.</p>',
    de: '<h1>Mitgliedsbedingungen</h1><h2>Gebote</h2><p>Ein Gebot bindet Sie, bis ein höheres vorliegt.</p><h2>Zahlung</h2>'
      + '<p>Rechnungen sind drei Werktage nach der Auktion fällig.</p><h2>Abholung</h2><p>Für Fahrzeuge, die zu spät abgeholt werden, fallen Standgebühren an.</p>',
  },
  'TermsofService.html': {
    en: '<h1>Terms of service</h1><p>Descriptions and pictures are given as the sellers supply them. Vehicles are sold as they stand.</p>',
    de: '<h1>Nutzungsbedingungen</h1><p>Beschreibungen und Bilder stammen von den Verkäufern. Fahrzeuge werden verkauft, wie sie stehen.</p>',
  },
  'PrivacyPolicy.html': {
    en: '<h1>Privacy policy</h1><p>We keep what we need to run your account and your purchases, and delete it when you leave.</p>',
    de: '<h1>Datenschutz</h1><p>Wir speichern, was Ihr Konto und Ihre Käufe brauchen, und löschen es, wenn Sie gehen.</p>',
  },
}

const page = (pages: Texts) => ({ parameters }: Exchange) => {
  const texts = pages[parameters.page!]
  if (!texts) throw new Refused(404, { errorId: 'NOT_FOUND' })
  return html(parameters.language!.startsWith('de') ? texts.de : texts.en)
}

const ADVERTISED = {
  en: ['Sell your car with us', 'Tell us about it today, and it stands in next week’s sale.', 'How it works', 'Vehicles that run', 'Today only.'],
  de: ['Verkaufen Sie Ihr Auto bei uns', 'Heute gemeldet, nächste Woche in der Auktion.', 'So funktioniert es', 'Fahrbereite Fahrzeuge', 'Nur heute.'],
}

/** The main brand writes pages, one of them with what must not get through; the others send parts, with a search behind the picture. */
function promotions({ world, site, address, parameters }: Exchange) {
  const [title, text, link, picks, today] = ADVERTISED[parameters.language!.startsWith('de') ? 'de' : 'en'] as [string, string, string, string, string]
  const picture = (fits: (lot: Lot) => boolean) => {
    const lot = world.lotsOf(site).find((each) => world.stateOf(each) === 'open' && fits(each))
    return lot && `http://${lotPictures(address, lot).views[0]!.url}`
  }
  if (site.code === 'WRKHUS' || site.code === 'DEZUVI') {
    const search = site.code === 'WRKHUS'
      ? { quickPick: 'Featured Items', quickPickItem: 'Runs and Drives' }
      : { customPromotion: 'MAKE:FORD&YEAR:2014,2024', promotionTitle: 'Ford' }
    return {
      pageContents: [
        { contentType: 'title', contentText: site.code === 'WRKHUS' ? picks : 'Ford', fontSize: 20, fontWeight: 'bold' },
        { contentType: 'image', contentSource: picture(({ model }) => site.code === 'WRKHUS' || model.make === 'FORD'), ...search },
        { contentType: 'paragraph', contentText: text },
      ],
    }
  }
  return html(`<h3>${title}</h3><script>document.title = 'Taken over'</script><iframe src="http://${address}/sandbox/requests"></iframe>
<img src="${picture(() => true)}" width="800" height="400" onload="document.title = 'Taken over'">
<p>${text} <a href="https://www.qarvel.example/sell">${link}</a> <a href="javascript:document.title = 'Taken over'">${today}</a></p>`)
}

export const contentPageRoutes: Routes = {
  'GET /CMS/:language/content/memmob/:country/:language/promotions': promotions,
  'GET /CMS/:language/content/memmob/:country/:language/promotions-tablet': promotions,
  'GET /CMS/:language/content/memmob/:country/:language/:page': page(BLOCKS),
  'GET /CMS/:language/Content/memmob/:country/:language/User/:page': page(BLOCKS),
  'GET /CMS/:language/Content/:country/:language/registration/:page': page(TERMS),
}
