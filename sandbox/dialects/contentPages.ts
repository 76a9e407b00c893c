import { html, Refused, type Exchange, type Routes } from '../server/exchange'

type Texts = Record<string, { en: string; de: string }>

/** Blocks that the application shows inside its own screens. */
const BLOCKS: Texts = {
  promotions: {
    en: '<h3>Sell your car with us</h3><p>Tell us about it today, and it stands in next week’s sale.</p>',
    de: '<h3>Verkaufen Sie Ihr Auto bei uns</h3><p>Heute gemeldet, nächste Woche in der Auktion.</p>',
  },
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
  const texts = pages[parameters.page!.replace('-tablet', '')]
  if (!texts) throw new Refused(404, { errorId: 'NOT_FOUND' })
  return html(parameters.language!.startsWith('de') ? texts.de : texts.en)
}

export const contentPageRoutes: Routes = {
  'GET /CMS/:language/content/memmob/:country/:language/:page': page(BLOCKS),
  'GET /CMS/:language/Content/memmob/:country/:language/User/:page': page(BLOCKS),
  'GET /CMS/:language/Content/:country/:language/registration/:page': page(TERMS),
}
