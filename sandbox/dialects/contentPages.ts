/*
 * Serves text pages and promotions as the application requests them, in the language given in the
 * path and in English where a translation is lacking. Fixed pages come from two tables, BLOCKS and
 * TERMS, through one shared handler that looks up the page name. Promotions are put together per
 * call from translated phrases and the picture of a lot that is open at that moment. Depending on
 * the site they are sent as a list of parts or as an HTML page. Nothing here changes any state.
 */
import type { Lot } from '../data/lots'
import { html, Refused, type Exchange, type Routes } from '../server/exchange'
import { lotPictures } from './lotPictures'

/** By language; what one lacks is read in English. */
type Words<Text> = { en: Text } & Partial<Record<string, Text>>
/**
 * Page name first, then language. The page names are the last part of the request path as it
 * stands, with ending and capitals.
 */
type Texts = Record<string, Words<string>>

/**
 * The first two letters pick the language, so de-DE and de both give German. The code sp is read
 * as es, which is how the tables call Spanish. The lookup minds capitals: DE finds nothing and
 * falls back to English, as does a language that the entry lacks. The path must contain a
 * language, since the parameter is used without a check.
 */
const inLanguageOf = <Text>({ parameters }: Exchange, words: Words<Text>): Text => words[parameters.language!.slice(0, 2).replace('sp', 'es')] ?? words.en

/** Blocks that the application shows inside its own screens. */
const BLOCKS: Texts = {
  'about-us': {
    en: '<h1>About us</h1><p>We sell vehicles for insurers, fleets and private owners, every working day.</p>',
    de: '<h1>Über uns</h1><p>Wir verkaufen Fahrzeuge für Versicherungen, Flotten und private Besitzer, an jedem Arbeitstag.</p>',
  },
  'Notifications.html': {
    en: '<p>Our yards close at noon on public holidays.</p>',
    de: '<p>An Feiertagen schließen unsere Standorte um 12 Uhr.</p>',
    fi: '<p>Arkipyhinä toimipisteemme sulkeutuvat klo 12.</p>',
    pl: '<p>W dni świąteczne nasze place są czynne do 12:00.</p>',
    ro: '<p>De sărbătorile legale, parcurile noastre se închid la ora 12.</p>',
    ru: '<p>В праздничные дни наши площадки закрываются в 12:00.</p>',
    es: '<p>Los días festivos, nuestros centros cierran a las 12.</p>',
    fr: '<p>Les jours fériés, nos succursales ferment à midi.</p>',
    ar: '<p>تُغلق ساحاتنا ظهرًا في أيام العطل الرسمية.</p>',
    hi: '<p>सार्वजनिक छुट्टियों पर हमारे यार्ड दोपहर 12 बजे बंद होते हैं।</p>',
    ta: '<p>பொது விடுமுறை நாட்களில் எங்கள் யார்டுகள் நண்பகல் 12 மணிக்கு மூடப்படும்.</p>',
  },
}

/**
 * The translations differ from page to page: the member terms exist in nine languages, the other
 * two pages in English and German. A Polish reader therefore gets Polish member terms but an
 * English privacy policy, without any error. A new page needs at least its English text, which the
 * type demands.
 */
const TERMS: Texts = {
  'memberterms.html': {
    en: '<h1>Member terms</h1><h2>Bids</h2><p>A bid binds you until a higher one is placed.</p><h2>Payment</h2>'
      + '<p>Invoices are due within three working days of the sale.</p><h2>Pickup</h2><p>Vehicles that are not collected in time cost storage.</p>',
    de: '<h1>Mitgliedsbedingungen</h1><h2>Gebote</h2><p>Ein Gebot bindet Sie, bis ein höheres vorliegt.</p><h2>Zahlung</h2>'
      + '<p>Rechnungen sind drei Arbeitstage nach der Auktion fällig.</p><h2>Abholung</h2><p>Für Fahrzeuge, die zu spät abgeholt werden, fallen Standgebühren an.</p>',
    fi: '<h1>Jäsenehdot</h1><h2>Huudot</h2><p>Huuto sitoo, kunnes joku huutaa enemmän.</p><h2>Maksaminen</h2>'
      + '<p>Laskut erääntyvät kolmen työpäivän kuluttua huutokaupasta.</p><h2>Nouto</h2><p>Ajoneuvoista, joita ei noudeta ajoissa, peritään säilytysmaksu.</p>',
    pl: '<h1>Warunki dla członków</h1><h2>Oferty</h2><p>Oferta wiąże do chwili złożenia wyższej.</p><h2>Płatność</h2>'
      + '<p>Faktury są płatne w ciągu trzech dni roboczych po aukcji.</p><h2>Odbiór</h2><p>Za pojazdy nieodebrane w terminie naliczamy opłaty za przechowanie.</p>',
    ro: '<h1>Condiții pentru membri</h1><h2>Oferte</h2><p>O ofertă vă obligă până când apare una mai mare.</p><h2>Plată</h2>'
      + '<p>Facturile se plătesc în trei zile lucrătoare de la licitație.</p><h2>Ridicare</h2><p>Pentru vehiculele care nu sunt ridicate la timp se percep taxe de depozitare.</p>',
    ru: '<h1>Условия для участников</h1><h2>Ставки</h2><p>Ставка обязывает вас, пока не сделана более высокая.</p><h2>Оплата</h2>'
      + '<p>Счета нужно оплатить за три рабочих дня после аукциона.</p><h2>Получение</h2><p>За автомобили, которые не забрали вовремя, взимается плата за хранение.</p>',
    es: '<h1>Condiciones para miembros</h1><h2>Pujas</h2><p>Una puja le compromete hasta que haya otra más alta.</p><h2>Pago</h2>'
      + '<p>Las facturas vencen a los tres días hábiles de la subasta.</p><h2>Recogida</h2><p>Los vehículos que no se recogen a tiempo generan gastos de almacenamiento.</p>',
    fr: '<h1>Conditions des membres</h1><h2>Enchères</h2><p>Une enchère vous engage jusqu’à ce qu’une plus haute soit placée.</p><h2>Paiement</h2>'
      + '<p>Les factures sont dues dans les trois jours ouvrables suivant l’encan.</p><h2>Ramassage</h2><p>Des frais d’entreposage s’appliquent aux véhicules ramassés en retard.</p>',
    ar: '<h1>شروط الأعضاء</h1><h2>المزايدات</h2><p>مزايدتك ملزمة إلى أن تُقدَّم مزايدة أعلى.</p><h2>الدفع</h2>'
      + '<p>تُستحق الفواتير خلال ثلاثة أيام عمل من المزاد.</p><h2>الاستلام</h2><p>تُطبَّق رسوم تخزين على المركبات التي لا تُستلم في موعدها.</p>',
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

/**
 * Called once for each route with the table it serves, and returns the handler that runs per
 * request. That keeps the tables apart: a page of TERMS asked for under a route of BLOCKS is not
 * found.
 */
const page = (pages: Texts) => (exchange: Exchange) => {
  const texts = pages[exchange.parameters.page!]
  // An unknown page ends in a 404, unlike an unknown language, which falls back to English. The
  // check must precede inLanguageOf, which reads the English entry of whatever it is given.
  if (!texts) throw new Refused(404, { errorId: 'NOT_FOUND' })
  return html(inLanguageOf(exchange, texts))
}

/**
 * The order of the five phrases matters, because promotions takes them apart by position; the
 * labels in the type are there for the reader. A translation replaces all five together, so a
 * language with a phrase missing does not compile instead of mixing in English.
 */
const ADVERTISED: Words<[title: string, text: string, link: string, picks: string, today: string]> = {
  en: ['Sell your car with us', 'Tell us about it today, and it stands in next week’s sale.', 'How it works', 'Vehicles that run', 'Today only.'],
  de: ['Verkaufen Sie Ihr Auto bei uns', 'Heute gemeldet, nächste Woche in der Auktion.', 'So funktioniert es', 'Fahrbereite Fahrzeuge', 'Nur heute.'],
  fi: ['Myy autosi meillä', 'Kerro siitä tänään, niin se on ensi viikon huutokaupassa.', 'Näin se toimii', 'Käynnistyvät ja liikkuvat', 'Vain tänään.'],
  pl: ['Sprzedaj auto z nami', 'Zgłoszone dziś, w przyszłym tygodniu na aukcji.', 'Jak to działa', 'Pojazdy na chodzie', 'Tylko dziś.'],
  ro: ['Vindeți mașina cu noi', 'Anunțată azi, săptămâna viitoare la licitație.', 'Cum funcționează', 'Vehicule care merg', 'Numai azi.'],
  ru: ['Продайте автомобиль у нас', 'Сегодня заявка, на следующей неделе аукцион.', 'Как это работает', 'Автомобили на ходу', 'Только сегодня.'],
  es: ['Venda su coche con nosotros', 'Avísenos hoy y la próxima semana estará en la subasta.', 'Cómo funciona', 'Vehículos que funcionan', 'Solo hoy.'],
  fr: ['Vendez votre voiture avec nous', 'Annoncée aujourd’hui, à l’encan la semaine prochaine.', 'Comment ça marche', 'Véhicules qui roulent', 'Aujourd’hui seulement.'],
  ar: ['بيع سيارتك معنا', 'أخبرنا عنها اليوم، وتدخل مزاد الأسبوع القادم.', 'طريقة العمل', 'مركبات صالحة للسير', 'اليوم فقط.'],
  hi: ['अपनी कार हमारे साथ बेचें', 'आज बताइए, अगले हफ़्ते की नीलामी में कार होगी।', 'यह कैसे काम करता है', 'चालू गाड़ियाँ', 'सिर्फ़ आज।'],
  ta: ['உங்கள் காரை எங்களுடன் விற்கவும்', 'இன்று சொன்னால், அடுத்த வார ஏலத்தில் இருக்கும்.', 'எப்படிச் செயல்படுகிறது', 'ஓடும் வாகனங்கள்', 'இன்று மட்டும்.'],
}

/** The main brand writes pages, one of them with what must not get through; the others send parts, with a search behind the picture. */
function promotions(exchange: Exchange) {
  const { world, site, address } = exchange
  // All five are read for any site, though neither form uses them all: the parts need the picks
  // and the closing line, the HTML page needs the rest and the same closing line.
  const [title, text, link, picks, today] = inLanguageOf(exchange, ADVERTISED)
  // Finds the first lot of the site that is open and passes the given test, and returns the
  // address of its first view. The lot is looked up per call, so the picture can change once a
  // sale goes live. Without a fitting lot the result is undefined, and a lot that is found must
  // have at least one view.
  const picture = (fits: (lot: Lot) => boolean) => {
    const lot = world.lotsOf(site).find((each) => world.stateOf(each) === 'open' && fits(each))
    // The view's address comes without a scheme, which is why it is added here.
    return lot && `http://${lotPictures(address, lot).views[0]!.url}`
  }
  // These two sites get data instead of markup: a title, an image and a paragraph, in that order.
  if (site.code === 'WRKHUS' || site.code === 'DEZUVI') {
    // The search is what tells the two sites apart: one names a quick pick, the other a filter on
    // make and years together with a title for the results. It is spread into the image part, so
    // the search fields stand beside the picture's address and not in a part of their own.
    const search = site.code === 'WRKHUS'
      ? { quickPick: 'Featured Items', quickPickItem: 'Runs and Drives' }
      : { customPromotion: 'MAKE:FORD&YEAR:2014,2024', promotionTitle: 'Ford' }
    // The heading and the picture have to agree with the search. One site shows the translated
    // phrase and any open lot; the other shows Ford, untranslated, and takes a lot only if its
    // make is FORD.
    return {
      pageContents: [
        { contentType: 'title', contentText: site.code === 'WRKHUS' ? picks : 'Ford', fontSize: 20, fontWeight: 'bold' },
        { contentType: 'image', contentSource: picture(({ model }) => site.code === 'WRKHUS' || model.make === 'FORD'), ...search },
        { contentType: 'paragraph', contentText: today },
      ],
    }
  }
  // The unwelcome pieces are the script, the frame, the onload attribute and the javascript link.
  // Three of them set the document title to 'Taken over', so that title shows that one of them
  // ran; the frame instead loads a page from the sandbox's own address. The heading, the picture,
  // the text and the ordinary link are what should remain, so a reader that strips too much can be
  // noticed as well.
  return html(`<h3>${title}</h3><script>document.title = 'Taken over'</script><iframe src="http://${address}/sandbox/requests"></iframe>
<img src="${picture(() => true)}" width="800" height="400" onload="document.title = 'Taken over'">
<p>${text} <a href="https://www.qarvel.example/sell">${link}</a></p>
<p><a href="javascript:document.title = 'Taken over'">${today}</a></p>`)
}

/**
 * Both promotions paths also fit the pattern with :page below them. They have to win over it,
 * because BLOCKS has no entry of that name and page would answer 404. The tablet gets the same
 * promotions as the phone.
 */
export const contentPageRoutes: Routes = {
  'GET /CMS/:language/content/memmob/:country/:language/promotions': promotions,
  'GET /CMS/:language/content/memmob/:country/:language/promotions-tablet': promotions,
  'GET /CMS/:language/content/memmob/:country/:language/:page': page(BLOCKS),
  'GET /CMS/:language/Content/memmob/:country/:language/User/:page': page(BLOCKS),
  'GET /CMS/:language/Content/:country/:language/registration/:page': page(TERMS),
}
