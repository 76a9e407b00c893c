export interface DateLocale {
  months: string[]
  shortMonths: string[]
  /** Sunday first. */
  weekdays: string[]
  shortDate: string
  /** Weekday, day, month and year. */
  fullDate: string
}

const words = (text: string) => text.split(' ')

export const DATE_LOCALES = {
  en: {
    months: words('January February March April May June July August September October November December'),
    shortMonths: words('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'),
    weekdays: words('Sunday Monday Tuesday Wednesday Thursday Friday Saturday'),
    shortDate: 'MM/DD/YYYY',
    fullDate: 'dddd, MMMM DD, YYYY',
  },
  de: {
    months: words('Januar Februar März April Mai Juni Juli August September Oktober November Dezember'),
    shortMonths: words('Jan. Feb. März Apr. Mai Juni Juli Aug. Sept. Okt. Nov. Dez.'),
    weekdays: words('Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag'),
    shortDate: 'DD.MM.YYYY',
    fullDate: 'dddd, D. MMMM YYYY',
  },
  es: {
    months: words('enero febrero marzo abril mayo junio julio agosto septiembre octubre noviembre diciembre'),
    shortMonths: words('ene feb mar abr may jun jul ago sep oct nov dic'),
    weekdays: words('domingo lunes martes miércoles jueves viernes sábado'),
    shortDate: 'DD/MM/YYYY',
    fullDate: 'dddd, D [de] MMMM [de] YYYY',
  },
  fi: {
    months: words(
      'tammikuu helmikuu maaliskuu huhtikuu toukokuu kesäkuu heinäkuu elokuu syyskuu lokakuu marraskuu joulukuu',
    ),
    shortMonths: words('tammi helmi maalis huhti touko kesä heinä elo syys loka marras joulu'),
    weekdays: words('sunnuntai maanantai tiistai keskiviikko torstai perjantai lauantai'),
    shortDate: 'DD.MM.YYYY',
    fullDate: 'dddd D. MMMM[ta] YYYY',
  },
} satisfies Record<string, DateLocale>
