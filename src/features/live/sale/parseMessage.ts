/** One event of a live sale as it comes over the line. */
export interface AuctionEvent {
  /**
   * Picks the table in `RECORDS` and becomes `msgType`; a tag without a table still gets through,
   * as a plain message.
   */
  tag: string
  /** A JSON text. */
  data: string
  /**
   * Of this only `sale` reaches a record, as `saleId`. Whoever needs `seq` or `age` of a record
   * must take them from the event itself.
   */
  dictionary: { sale: string; seq?: number; age?: number }
}

/**
 * With `any` the compiler checks nothing that is read from the data: the types that the readers
 * below declare are promises about the service, not tests.
 */
type Wire = Record<string, any>

/**
 * Like the readers after it, this takes the key first and gives back a function, so the tables are
 * built once and applied to each message. It converts nothing: a missing key gives undefined, and
 * a JSON number would stay a number despite the declared type.
 */
const text = (key: string) => (data: Wire): string | undefined => data[key]
/** NaN without a number, and so equal to nothing. */
const whole = (key: string) => (data: Wire): number => Number.parseInt(data[key], 10)
/**
 * Exactly "Y" is true. "N", "y" and a missing key all give false, so a record cannot tell a no
 * from a silence.
 */
const flag = (key: string) => (data: Wire): boolean => data[key] === 'Y'
/**
 * Counts from 0 and cuts at each single space: of "2015 AAA BBB CCC" position 0 is "2015" and
 * position 2 "BBB". A position past the end gives undefined, but a missing key throws, as there is
 * nothing to split.
 */
const word = (key: string, position: number) => (data: Wire): string | undefined => data[key].split(' ')[position]

/** DESC1 to DESC10, under names that count alike. */
const texts = <Name extends string>(name: Name, key: string) =>
  Object.fromEntries(Array.from({ length: 10 }, (_, index) => [`${name}${index + 1}`, text(`${key}${index + 1}`)])) as
    Record<`${Name}${1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10}`, ReturnType<typeof text>>

/** What each kind of message says, under the application's names. */
const RECORDS = {
  BIDREC: {
    lotNumber: whole('LOTNO'), currentBid: whole('CURBID'), nextBid: whole('NEXT'), bidType: text('TYPE'), buyerToken: text('TOKEN'),
    buyerNumber: text('BUYERNO'), buyerState: text('BUYERST'), buyerCountry: text('BUYERCTR'), ipAddress: text('IPADDRESS'),
    aprFlag: flag('APRFLG'), minMet: flag('MINMET'),
  },
  PREBID: {
    lotNumber: whole('LOTNO'), prelimCurrentBid: whole('PREBID'), buyerToken: text('TOKEN'), buyerNumber: text('BUYERNO'),
    eventCode: text('EVENTCODE'), ipAddress: text('IPADDRESS'),
  },
  BUYERPRF: { eligibleToBid: text('ELIGFLG'), maxAllowedCount: whole('MAXAWDCNT'), maxAllowedAmount: whole('MAXAWDDLR') },
  CURITEM: {
    lotNumber: whole('LOTNO'), itemNumber: whole('ITEMNO'), color: text('COLOR'), actualCashValue: text('ACV'), adLine: text('ADLINE'),
    aprFlag: flag('APRFLG'), auctionDay: text('AUCDAY'), auctionMonth: text('AUCMON'), auctionYear: text('AUCYEAR'), brand: text('BRAND'),
    buyerNumber: text('BUYERNO'), certCode: text('CERTCODE'), currency: text('CURRENCY'), ...texts('desc', 'DESC'),
    description: text('DESCRIPT'), imgPath: text('IMGPATH'), ...texts('ldesc', 'LDESC'), location: text('LOCATION'), lossCode: text('LOSSCODE'),
    maxBid: whole('MAXBID'), okToBid: flag('OKTOBID'), pixCount: whole('PIXCNT'), repairCost: text('REPCOST'), startBid: whole('STARTBID'),
    serverTime: text('SVRTIME'), titleType: text('TITLETYPE'), totalUsers: text('TOTUSERS'), ...texts('value', 'VALUE'),
    yardName: text('YARDNAME'), bidderCountryState: text('DAMAGE'), damage: text('VALUE8'), retailValue: text('VALUE5'),
    repairValue: text('VALUE6'), docType: text('VALUE7'), primaryDamage: text('VALUE8'), secondaryDamage: text('VALUE9'),
    year: word('DESCRIPT', 0), make: word('DESCRIPT', 1), model: word('DESCRIPT', 2),
  },
  LOGINRESP: {
    buyerNumber: text('BUYERNO'), valid: flag('VALID'), countDown: whole('CNTDWN2STR'), error: text('ERRCODE'), errorDescription: text('ERRORD'),
  },
  LOTICONS: {
    yardNumber: text('LAYRDNBR'), lane: text('LALANE'), lotNumber: whole('LALOTNBR'), itemNumber: whole('LAITMNBR'),
    smallIcon1: text('LASMLICON1'), smallIcon2: text('LASMLICON2'), largeIcon1: text('LABIGICON1'), largeIcon2: text('LABIGICON2'),
  },
  MYQUEUE: {
    yardNumber: text('MQYRDNBR'), lane: text('MQLANE'), itemNumber: whole('MQITEM'), lotNumber: whole('MQLOTNBR'), year: text('MQLOTYER'),
    make: text('MQLOTMAK'), model: text('MQLOTMDL'), sellerCode: text('MQSLRNBR'), highBid: text('MQHIGHBID'), previousBid: text('MQPRVBID'),
    minBid: text('MQMINBID'), oMinBid: text('MQOMINBID'), releaseMinBid: flag('MQRLSMIN'), revealMinBid: flag('MQRVLMIN'),
    revealReleaseNotes: text('MQBCSTS'), status: text('MQSTATUS'), statusCode: whole('MQSTSCDE'), btba: flag('MQBTBA'), ignore: text('MQIGNORE'),
    estimatedTime: whole('MQESTTIM'), aprFlag: flag('MQBIDAPR'), proQuote: text('MQLOTPRO'), lockedBy: text('MQLOCKBY'),
  },
  PROP: { category: text('CATEGORY'), value: text('VALUE'), tag: text('TAG') },
  SALESTIME: {
    companyCode: text('STCMPCODE'), yardNumber: text('STYRDNBR'), lane: text('STLANE'), offset: text('STOFFSET'), itemAverageTime: text('STTIMAVG'),
    startTime: text('STSTRTIM'), yardName: text('STYRDNAM'), status: text('STSTATUS'), timeZone: text('STTIMZON'),
  },
  SELLER: {
    yardNumber: text('SLYRDNBR'), lane: text('SLLANE'), lotNumber: whole('SLLOTNBR'), command: text('SLSUBCMD'), sellerCode: text('SLSELLER'),
    aprFlag: flag('SLAPRVL'), minMet: flag('SLMINNET'), minBid: text('SLMINBID'),
  },
  SALELOCK: {
    slcmpcode: text('SLCMPCODE'), email: text('SLEMAIL'), lockedBy: text('SLLCKBY'),
    // Unlike `whole`, this never gives NaN: a code that is missing, empty or no number becomes 0.
    // "3" gives 3, "2.7" is cut to 2, and "abc" gives 0.
    lockCode: ({ SLLCKSTS: code }: Wire): number => (code && Number.isFinite(Number(code)) ? Math.trunc(Number(code)) : 0),
    watching: flag('SLWATCH'), lane: text('SLLANE'), yardNumber: text('SLYRDNBR'),
  },
  SALELOTS: {
    companyCode: text('SLCMPCODE'), yardNumber: text('SLYARD'), lane: text('SLLANE'),
    // "12|15|20" becomes [12, 15, 20]. An empty part becomes NaN, so an empty text gives a list
    // with one NaN, not an empty list; a missing key throws.
    lotNumbers: (data: Wire): number[] => data.SLLOTS.split('|').map((number: string) => Number.parseInt(number, 10)),
  },
  SOLD: {
    lotNumber: whole('LOTNO'), aprFlag: flag('APRFLG'), minMet: flag('MINMET'), bid: whole('BID'), bidType: text('TYPE'),
    attribute: text('ATTRIBUTE'), buyerNumber: text('BUYERNO'), buyerCountry: text('BUYERCTR'), buyerState: text('BUYERST'),
  },
  SOLDPEND: {
    lotNumber: whole('LOTNO'), aprFlag: flag('APRFLG'), minMet: flag('MINMET'), bid: whole('BID'), bidType: text('TYPE'), buyerNumber: text('BUYERNO'),
  },
  STARTITEM: {
    lotNumber: whole('LOTNO'), aprFlag: flag('APRFLG'), startBid: text('STARTAMT'), nextBid: whole('NEXT'), minMet: flag('MINMET'),
  },
  USERCOUNT: { count: (data: unknown): number => Number.parseInt(String(data), 10) },
  SELLERCB: {
    lotNumber: whole('CBLOTNBR'), counterBid: whole('CBBID'), action: text('CBSUBCMD'), myMaxBid: whole('CBPREBID'), currentBid: whole('CBPREBID'),
  },
  INVALIDLOTS: { invalidLots: (data: Wire): number[] => Object.values(data).map((number) => Number.parseInt(number, 10)) },
  BIDLIMIT: {
    amountUsed: whole('BLAMOUNT'), countUsed: whole('BLCOUNT'), amountLimit: whole('BLTAMOUNT'), countLimit: whole('BLTCOUNT'),
    buyerNumber: text('BLBUYNBR'),
  },
  ENDBUYER: {},
  AUCTIONEER: { valid: text('USERDEF1'), bonusTime: text('BONUSTIME'), userId: text('USERID'), eventCode: text('EVENTCODE') },
  STARTLIVEAUDIO: { userId: text('USERID') },
  STOPLIVEAUDIO: { userId: text('USERID') },
}

/**
 * The message types are derived from the table, so a field added to or renamed in `RECORDS`
 * changes them without a second edit.
 */
type Records = typeof RECORDS
/**
 * Each field gets the type that its reader returns: `whole` makes a number, `flag` a boolean,
 * `text` a string or undefined. `msgType` is the literal tag, by which a check narrows the union.
 */
type RecordOf<Tag extends keyof Records> = { msgType: Tag; saleId: string } & {
  [Field in keyof Records[Tag]]: Records[Tag][Field] extends (data: any) => infer Value ? Value : never
}

/** Messages that say all by their name, and those that this application does not know. */
interface PlainMessage {
  /**
   * The union lists the known names alone, but an unknown tag arrives under this type too, by a
   * cast. At run time `msgType` can therefore be another string, and a switch over it must bear
   * that.
   */
  msgType: 'ENDAUC' | 'GOING' | 'GOINGCNT' | 'DELAY'
  saleId: string
  /**
   * The parsed JSON as it came, under the service's own keys; it must be narrowed before use.
   */
  data: unknown
  /**
   * Handed on whole, so here `seq` and `age` are still at hand.
   */
  dictionary: AuctionEvent['dictionary']
}

/**
 * Looking the mapped type up by all its keys turns it into a union with one record for each tag.
 */
export type AuctionMessage = { [Tag in keyof Records]: RecordOf<Tag> }[keyof Records] | PlainMessage
/**
 * `MessageOf<'SOLD'>`, for one, is the record with `bid` and `bidType`.
 */
export type MessageOf<Tag extends AuctionMessage['msgType']> = Extract<AuctionMessage, { msgType: Tag }>

/** Makes a flat record of an event. Throws on data that is no JSON text, or that lacks what a record is cut from. */
export function parseMessage({ tag, data: json, dictionary }: AuctionEvent): AuctionMessage {
  // Parsed before the tag is looked at, so bad JSON throws for plain messages too. The result need
  // not be an object: for USERCOUNT the text "42" gives the number 42, which its reader accepts.
  const data = JSON.parse(json)
  const head = { msgType: tag, saleId: dictionary.sale }
  // Must come before the table is looked up. `hasOwn` leaves out what objects inherit: with `in`,
  // a tag such as "toString" would pass for a known one.
  if (!Object.hasOwn(RECORDS, tag)) return { msgType: tag, data, dictionary, saleId: dictionary.sale } as PlainMessage
  const readers = Object.entries(RECORDS[tag as keyof Records]) as [string, (data: Wire) => unknown][]
  // With LOTNO "12" and MINMET "Y", SOLD gets `lotNumber` 12 and `minMet` true. A field without
  // data is still there, as undefined or NaN. The readers' fields come last, so one named
  // `msgType` or `saleId` would overwrite the head. One reader that throws, as for a CURITEM
  // without DESCRIPT, costs the whole message.
  return { ...head, ...Object.fromEntries(readers.map(([field, read]) => [field, read(data)])) } as AuctionMessage
}
