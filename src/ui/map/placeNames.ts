/**
 * Supplies the names that can be written on the map, unpacked once from compact text when the
 * module loads. Rows are grouped by the widest span at which they are still named, and the list
 * keeps their order. That order is a ranking: namesInSight goes through it from the start, and a
 * name that finds room keeps later ones from lying over it. States therefore win over the cities
 * of the later groups, and a city wins over those written after it.
 */
export interface PlaceName {
  /**
   * Its length decides how much room is kept free: namesInSight allows 7 points a letter, so
   * "Seattle" takes 49.
   */
  name: string
  /**
   * Negative to the west, as the edges of the map are when it compares them; it comes before the
   * latitude in the text.
   */
  longitude: number
  /**
   * Negative to the south, as for São Paulo at -23.6.
   */
  latitude: number
  /** Degrees between the edges of the map from which on the name can be read. */
  span: number
}

/** Name, longitude and latitude, by the widest map on which the place is named. */
const PLACES: [span: number, text: string][] = [
  [
    55,
    'AL -86.8 32.8, AZ -111.7 34.7, AR -92.4 34.9, CA -119.4 36.3, CO -105.6 38.7, FL -81.8 28, GA -83.3 32.4, IA -93.5 42.1, ID -114.6 43.4, ' +
      'IL -89.3 39.9, IN -86.2 39.9, KS -98.4 38.5, KY -85.2 37.4, LA -92.4 31, ME -69.2 45.3, MI -84.7 43.7, MN -94.5 46.2, MO -92.5 38.4, ' +
      'MS -89.7 32.7, MT -109.6 47, NC -79.2 35.5, ND -100.4 47.4, NE -99.8 41.5, NM -106.1 34.4, NV -116.8 39.4, NY -75.5 42.9, OH -82.8 40.4, ' +
      'OK -97.4 35.5, OR -120.5 43.9, PA -77.8 40.9, SC -80.9 33.9, SD -100.2 44.4, TN -86.4 35.8, TX -99.3 31.4, UT -111.7 39.4, VA -78.6 37.5, ' +
      'WA -120.3 47.4, WI -89.8 44.6, WV -80.7 38.7, WY -107.5 43',
  ],
  [
    30,
    'London -0.1 51.5, Dublin -6.3 53.3, Paris 2.4 48.9, Madrid -3.7 40.4, Berlin 13.4 52.5, Roma 12.5 41.9, Wien 16.4 48.2, Warszawa 21 52.2, ' +
      'Oslo 10.7 59.9, Stockholm 18.1 59.3, Helsinki 24.9 60.2, Lisboa -9.1 38.7, Athína 23.7 38, İstanbul 29 41, Kyiv 30.5 50.5, Al-Qāhira 31.2 30, ' +
      'Ar-Riyāḍ 46.7 24.7, Dubai 55.3 25.2, Masqat 58.5 23.6, Baghdād 44.4 33.3, Tehrān 51.4 35.7, Karāchi 67 24.9, New Delhi 77.2 28.6, ' +
      'Mumbai 72.9 19.1, Kolkata 88.4 22.6, Chennai 80.3 13.1, Brasília -47.9 -15.8, São Paulo -46.6 -23.6, Rio de Janeiro -43.2 -22.9, ' +
      'Salvador -38.5 -13, Fortaleza -38.5 -3.7, Manaus -60 -3.1, Buenos Aires -58.4 -34.6, Vancouver -123.1 49.3, Calgary -114.1 51, ' +
      'Winnipeg -97.1 49.9, Toronto -79.4 43.7, Montréal -73.6 45.5, Halifax -63.6 44.6, Ciudad de México -99.1 19.4, La Habana -82.4 23.1',
  ],
  [
    16,
    'Seattle -122.3 47.6, Portland -122.7 45.5, San Francisco -122.4 37.8, Los Angeles -118.2 34.1, San Diego -117.2 32.7, Las Vegas -115.1 36.2, ' +
      'Phoenix -112.1 33.4, Salt Lake City -111.9 40.8, Denver -105 39.7, Albuquerque -106.7 35.1, Dallas -96.8 32.8, Houston -95.4 29.8, ' +
      'San Antonio -98.5 29.4, Oklahoma City -97.5 35.5, Kansas City -94.6 39.1, Omaha -96 41.3, Minneapolis -93.3 45, Chicago -87.7 41.9, ' +
      'St. Louis -90.2 38.6, Memphis -90 35.1, Nashville -86.8 36.2, New Orleans -90.1 30, Atlanta -84.4 33.7, Jacksonville -81.7 30.3, Orlando -81.4 28.5, ' +
      'Miami -80.2 25.8, Charlotte -80.8 35.2, Washington -77 38.9, Philadelphia -75.2 40, New York -74 40.7, Boston -71.1 42.4, Buffalo -78.9 42.9, ' +
      'Cleveland -81.7 41.5, Detroit -83 42.3, Indianapolis -86.2 39.8, Columbus -83 40, Pittsburgh -80 40.4, Edmonton -113.5 53.5, Ottawa -75.7 45.4, ' +
      'Québec -71.2 46.8, Regina -104.6 50.4, Monterrey -100.3 25.7, Guadalajara -103.3 20.7, ' +
      'Glasgow -4.3 55.9, Edinburgh -3.2 55.95, Newcastle -1.6 55, Leeds -1.5 53.8, Manchester -2.2 53.5, Birmingham -1.9 52.5, Bristol -2.6 51.5, ' +
      'Cardiff -3.2 51.5, Norwich 1.3 52.6, Plymouth -4.1 50.4, Belfast -5.9 54.6, Cork -8.5 51.9, Galway -9 53.3, Aberdeen -2.1 57.1, ' +
      'Hamburg 10 53.6, Bremen 8.8 53.1, Hannover 9.7 52.4, Köln 7 50.9, Frankfurt 8.7 50.1, Stuttgart 9.2 48.8, München 11.6 48.1, Nürnberg 11.1 49.5, ' +
      'Leipzig 12.4 51.3, Dresden 13.7 51.1, Rostock 12.1 54.1, Barcelona 2.2 41.4, Valencia -0.4 39.5, Sevilla -6 37.4, Málaga -4.4 36.7, Bilbao -2.9 43.3, ' +
      'Zaragoza -0.9 41.6, Vigo -8.7 42.2, Murcia -1.1 38, Tampere 23.8 61.5, Turku 22.3 60.5, Oulu 25.5 65, Kuopio 27.7 62.9, Rovaniemi 25.7 66.5, ' +
      'Jyväskylä 25.7 62.2, Vaasa 21.6 63.1, Lappeenranta 28.2 61.1, Tallinn 24.8 59.4, Abu Dhabi 54.4 24.5, Al-Manāma 50.6 26.2, Ad-Dauḥa 51.5 25.3, ' +
      'Ṣalāla 54.1 17, Jaipur 75.8 26.9, Ahmedabad 72.6 23, Pune 73.9 18.5, Hyderabad 78.5 17.4, Bengaluru 77.6 13, Lucknow 80.9 26.8, ' +
      'Curitiba -49.3 -25.4, Porto Alegre -51.2 -30, Belo Horizonte -43.9 -19.9, Recife -34.9 -8.1, Belém -48.5 -1.5, Goiânia -49.3 -16.7',
  ],
]

/**
 * The separator is a comma with a blank, so a name must not contain that pair, and a string
 * continued on the next line has to end with it. Otherwise two places would run together into one
 * entry.
 */
export const placeNames: PlaceName[] = PLACES.flatMap(([span, text]) =>
  text.split(', ').map((place) => {
    // The last two words are the numbers and everything before them is the name, which may hold
    // blanks: "Salt Lake City -111.9 40.8" gives "Salt Lake City", "-111.9" and "40.8". An entry
    // that does not fit this form makes the destructuring throw, and the module fails to load.
    const [, name, longitude, latitude] = /^(.+) (\S+) (\S+)$/.exec(place)!
    // The span of the group goes to each of its places: on a map 20 degrees wide those with 55 and
    // 30 are candidates, those with 16 are not.
    return { name, longitude: Number(longitude), latitude: Number(latitude), span }
  }),
)
