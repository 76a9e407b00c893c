/**
 * Holds the month and weekday names and the date patterns of each site locale. The names are
 * written as one text and split at single blanks, so a name cannot contain a blank, and a double
 * one would add an empty name and shift those behind it. Months start with January. In the
 * patterns, letters in square brackets are literal text: the Finnish "MMMM[ta]" adds an ending to
 * the month's name, as in "maaliskuuta". British English copies the English set and changes only
 * the short date, so an edit to the English names reaches both.
 */
export interface DateLocale {
  months: string[]
  shortMonths: string[]
  /** Sunday first. */
  weekdays: string[]
  shortDate: string
  /** Time of day with the zone. */
  time: string
  /** Weekday, day, month and year. */
  fullDate: string
}

const words = (text: string) => text.split(' ')

export const ENGLISH_DATES: DateLocale = {
  months: words('January February March April May June July August September October November December'),
  shortMonths: words('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'),
  weekdays: words('Sunday Monday Tuesday Wednesday Thursday Friday Saturday'),
  shortDate: 'MM/DD/YYYY',
  time: 'hh:mm a z',
  fullDate: 'dddd, MMMM DD, YYYY',
}

/** By the site's locale; one that is missing here leaves dates as they were. */
export const DATE_LOCALES: Record<string, DateLocale | undefined> = {
  en: ENGLISH_DATES,
  'en-GB': { ...ENGLISH_DATES, shortDate: 'DD/MM/YYYY' },
  de: {
    months: words('Januar Februar März April Mai Juni Juli August September Oktober November Dezember'),
    shortMonths: words('Jan. Feb. März Apr. Mai Juni Juli Aug. Sept. Okt. Nov. Dez.'),
    weekdays: words('Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag'),
    shortDate: 'DD.MM.YYYY',
    time: 'HH:mm z',
    fullDate: 'dddd, D. MMMM YYYY',
  },
  'es-ES': {
    months: words('enero febrero marzo abril mayo junio julio agosto septiembre octubre noviembre diciembre'),
    shortMonths: words('ene feb mar abr may jun jul ago sep oct nov dic'),
    weekdays: words('domingo lunes martes miércoles jueves viernes sábado'),
    shortDate: 'DD/MM/YYYY',
    time: 'HH:mm z',
    fullDate: 'dddd, D [de] MMMM [de] YYYY',
  },
  fi: {
    months: words(
      'tammikuu helmikuu maaliskuu huhtikuu toukokuu kesäkuu heinäkuu elokuu syyskuu lokakuu marraskuu joulukuu',
    ),
    shortMonths: words('tammi helmi maalis huhti touko kesä heinä elo syys loka marras joulu'),
    weekdays: words('sunnuntai maanantai tiistai keskiviikko torstai perjantai lauantai'),
    shortDate: 'DD.MM.YYYY',
    time: 'HH:mm z',
    fullDate: 'dddd D. MMMM[ta] YYYY',
  },
}
