/**
 * Holds the stored procedures as data: a table from key to schema and parameter list, put together
 * with small builders for numeric, text and OUT parameters. createSprocRequestBody looks a key up,
 * copies the definition into the request and lays the caller's values over the IN parameters by
 * position. The answer's OUT parameters are then looked up by name or read in the order given
 * here. Since values are matched by place and not by name, inserting or moving an IN parameter
 * shifts the values of existing callers without an error.
 */
interface SprocParam {
  /** A few parameters have no name; the server knows them by their place. */
  paramName?: string
  /**
   * What is sent when the caller's list ends before this place. C3010SQL called with one value
   * still sends "WEB" as its second; a second value replaces it, and so does an undefined that
   * stands in the list.
   */
  paramValue?: unknown
  /**
   * Only tells the server the type. Neither the builders nor the request body convert a value, so
   * the default '0' of a NUMERIC parameter stays text.
   */
  paramType: 'NUMERIC' | 'VARCHAR'
  /**
   * Only IN parameters take a caller's value. WB369SQL has one, so of three values passed the
   * second and third meet OUT parameters and are dropped silently.
   */
  type: 'IN' | 'OUT'
}

/**
 * The request takes the key as the name first and then spreads the definition over it, so a
 * `sprocName` given here wins: UKWB891SQL is sent as WB891SQL in the body, while the path still
 * carries the key.
 */
export interface SprocDefinition {
  /** The procedure's name on the server, where it is not the key. */
  sprocName?: string
  /**
   * For a British site the request puts MDSOBJUK in place of whatever stands here, unless
   * `useDefaultSchema` is set. MBRWBSLAUCSQL therefore changes its schema there, and MBRWBYRDBSSQL
   * stays with MDSOBJUS.
   */
  schemaName: 'MISPRDOBJ' | 'MDSOBJUS' | 'GBRPRDOBJ' | 'MDSOBJUK'
  /** The schema holds for the British company's sites too. */
  useDefaultSchema?: true
  /** IN before OUT: callers fill the first and read the second by position. */
  params: SprocParam[]
}

/**
 * An IN parameter of type NUMERIC. Without a second argument its default is null, which is not the
 * same as the empty text that other definitions give, so the two should not be exchanged for the
 * sake of uniformity. C2022SQL passes undefined as the name to get a parameter without one.
 */
const number = (paramName?: string, paramValue: string | null = null): SprocParam =>
  ({ paramName, paramValue, paramType: 'NUMERIC', type: 'IN' })

/**
 * The same for VARCHAR. An empty name differs from a missing one: UT460SQL and UT462SQL send ''.
 * Their OUT lists depend on how split treats blanks: out(' ') gives two parameters with empty
 * names, out('') gives one, so trimming that blank would change the number of parameters.
 */
const text = (paramName?: string, paramValue: string | null = null): SprocParam =>
  ({ paramName, paramValue, paramType: 'VARCHAR', type: 'IN' })

/** OUT parameters, named in one text; those marked with "=" carry an empty value. */
const out = (names: string): SprocParam[] =>
  names.split(' ').map((name) => name.endsWith('=')
    ? { paramName: name.slice(0, -1), paramValue: '', paramType: 'VARCHAR', type: 'OUT' }
    : { paramName: name, paramType: 'VARCHAR', type: 'OUT' })

/**
 * Numbers a name from 01 to 10: In_ETKYNM becomes In_ETKYNM01 up to In_ETKYNM10. EM230SQL uses it
 * twice, so its callers count places like this: the action at 0, the ten numbers at 1 to 10, the
 * ten texts at 11 to 20, In_ETSITE at 21 and In_ETSUBACT at 22. The arrow functions there pass on
 * the name alone; handed straight to map, the builders would get the index as default value.
 */
const tenOf = (name: string) => Array.from({ length: 10 }, (_, index) => name + String(index + 1).padStart(2, '0'))

/**
 * The stored procedures that the application sends, as the server wants them:
 * spelling and order of the names, types and default values.
 */
export const SPROC_DEFINITIONS = {
  UK643SQL: { schemaName: 'GBRPRDOBJ', params: [...out('Out_Error_Code Out_Error_Text Out_Technical_Message')] },
  MBRWBGLTCDSQL: {
    schemaName: 'MDSOBJUS',
    params: [text('In_Site_Code', ''), ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  WB776SQL: { schemaName: 'MISPRDOBJ', params: [text('INVEHTYP')] },
  MBRWBMKMSTSQL: {
    schemaName: 'MDSOBJUS',
    params: [text('In_Site_Code', ''), ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  UKWB891SQL: {
    sprocName: 'WB891SQL', schemaName: 'GBRPRDOBJ',
    params: [...out('OUT_ERROR_CODE OUT_SUBSTITUTE_VALUE OUT_TECHNICAL_MESSAGE')],
  },
  MBRWBMKMDLSQL: {
    schemaName: 'MDSOBJUS',
    params: [text('In_Site_Code', ''), ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  C2617SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      text('In_Company_Code'),
      text('In_territory'),
      ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message'),
    ],
  },
  WB886SQL: { schemaName: 'MISPRDOBJ', params: [...out('OUT_ERROR_CODE OUT_ERROR_TEXT OUT_TECHNICAL_MESSAGE')] },
  WB895SQL: { schemaName: 'MISPRDOBJ', params: [...out('OUT_ERROR_CODE OUT_ERROR_TEXT OUT_TECHNICAL_MESSAGE')] },
  C3009SQL: {
    schemaName: 'MISPRDOBJ',
    params: [text('IN_SITE_CODE'), ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  C3010SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      text('IN_SITE_CD'),
      text('IN_APPID', 'WEB'),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBLTIMGSQL: {
    schemaName: 'MDSOBJUK',
    params: [number('IN_LOTNBR'), ...out('OUT_ERROR_CODE OUT_SUBSTITUTE_VALUE OUT_TECHNICAL_MESSAGE')],
  },
  LX906SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('IN_LOTNBR'),
      { paramName: 'OUT_IMAGE_COUNT', paramType: 'NUMERIC', type: 'OUT' },
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTE_VALUE OUT_TECHNICAL_MESSAGE'),
    ],
  },
  WB369SQL: { schemaName: 'MISPRDOBJ', params: [number('in_LotNbr'), ...out('out_ErrCode out_ErrText out_TechMsg')] },
  UK628SQL: {
    schemaName: 'GBRPRDOBJ',
    params: [number('in_LotNumber'), ...out('out_ERROR_CODE out_ERROR_MESSAGE out_TECHNICAL_MESSAGE')],
  },
  MBRWBSLAUCSQL: {
    schemaName: 'MDSOBJUS',
    params: [text('In_Site_Code'), ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message')],
  },
  MBRWBYRDBSSQL: {
    schemaName: 'MDSOBJUS', useDefaultSchema: true,
    params: [text('In_Site_Code'), ...out('Out_Error_Code Out_Substitute_Value Out_Technical_Message')],
  },
  UT460SQL: { schemaName: 'MISPRDOBJ', params: [text('', ''), ...out(' ')] },
  UT462SQL: { schemaName: 'MISPRDOBJ', params: [text('', ''), text('', '0.0.0.0'), ...out('')] },
  LX742SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('IN_YARDNBR', ''),
      text('IN_LANE', ''),
      number('IN_BUYERNBR', ''),
      ...out('OUT_ERROR_CODE= OUT_SUBSTITUTION_TEXT= OUT_TECHNICAL_MESSAGE'),
    ],
  },
  C2710SQL: {
    schemaName: 'MISPRDOBJ',
    params: [number('IN_BUYNBR'), ...out('OUT_ERROR_CODE OUT_SUBSTITUTE_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  C2022SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number(undefined, ''),
      text(undefined, ''),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  C2033SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number(undefined, ''),
      ...out('Out_Master_Reseller= Out_User_Type= Out_Prompt_Assign_flag= OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  C2034SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number(undefined, ''),
      number(undefined, ''),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  WB390SQL: {
    schemaName: 'MISPRDOBJ',
    params: [text('In_Company_Code'), ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message')],
  },
  WB954ASQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('IN_BUYER_NUMBER'),
      number('IN_BIDDER_NUMBER'),
      ...out('OUT_ERROR_CODE OUT_ERROR_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBGCBIDSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('In_Site_Code', ''),
      number('In_Buyer_Number', ''),
      number('In_Bidder_Number', '0'),
      ...out('Out_Error_Code Out_Substitute_Value Out_Technical_Message'),
    ],
  },
  MBRWBLTSWNSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_BUYER_NUMBER'),
      number('IN_FROM_DATE'),
      number('IN_TO_DATE'),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTE_VALUE OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBLTSNWSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('In_Buyer_Number'),
      number('IN_FROM_DATE'),
      number('IN_TO_DATE'),
      ...out('Out_Error_Code Out_Substitute_Value Out_Technical_Message'),
    ],
  },
  WB948SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('In_Buyer_Number', ''),
      number('In_Lot_Number', ''),
      ...out('Out_Error_Code Out_Substitute_Value Out_Technical_Message'),
    ],
  },
  WB949SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('In_Buyer_Number', ''),
      number('In_Lot_Number', ''),
      ...out('Out_Error_Code Out_Substitute_Value Out_Technical_Message'),
    ],
  },
  WB925SQL: {
    schemaName: 'MISPRDOBJ',
    params: [number('In_Buyer_Number'), ...out('Out_Error_Code Out_Error_Text Out_Technical_Message')],
  },
  MBRWBGWSSRSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_MEMBER'),
      text('IN_LOT_STR', ''),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBSSRCHSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_BUYERNBR'),
      number('IN_UNIQUEKEY', '0'),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBCRSDSSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_BUYNBR'),
      number('IN_KEY#BA'),
      text('IN_SRCHNAM', ''),
      text('IN_SRCHSTR', ''),
      ...out('OUT_ERROR_CODE OUT_ERROR_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBDLSSRSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_BUYERNBR'),
      number('IN_UNIQUEKEY'),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  MBRWBLTDTDSQL: {
    schemaName: 'MDSOBJUS',
    params: [
      text('IN_SITE_CODE'),
      number('IN_BUYNBR'),
      number('IN_INVOICE_LOTNBR'),
      ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE'),
    ],
  },
  C2350SQL: {
    schemaName: 'MISPRDOBJ',
    params: [number('In_Buyer_Number'), ...out('OUT_ERROR_CODE OUT_SUBSTITUTION_TEXT OUT_TECHNICAL_MESSAGE')],
  },
  WB096SQL: {
    schemaName: 'MISPRDOBJ',
    params: [number('In_BuyNbr'), ...out('Out_Error_Code Out_Error_Text Out_Technical_Message')],
  },
  EM141SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('In_Membr_Number', ''),
      text('In_DVID', ''),
      text('In_Description', ''),
      text('In_Device_Type', ''),
      ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message'),
    ],
  },
  EM155SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('In_Membr_Number', ''),
      text('In_DVID', ''),
      text('In_MsgGrp', ''),
      text('In_Add_It', ''),
      ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message'),
    ],
  },
  EM156SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      number('In_Membr_Number', ''),
      text('In_DVID', ''),
      ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message'),
    ],
  },
  EM230SQL: {
    schemaName: 'MISPRDOBJ',
    params: [
      text('In_ETACTION', ''),
      ...tenOf('In_ETKYNM').map((name) => number(name)),
      ...tenOf('In_ETKYAL').map((name) => text(name, '')),
      text('In_ETSITE', ''),
      text('In_ETSUBACT', ''),
      ...out('Out_Error_Code Out_Substitution_Text Out_Technical_Message'),
    ],
  },
} satisfies Record<string, SprocDefinition>

/**
 * The exact keys, so that a misspelled procedure does not compile. This rests on `satisfies`
 * above, which checks the entries but keeps their literal keys; declaring the table as a
 * Record<string, SprocDefinition> would turn this type into plain string.
 */
export type SprocKey = keyof typeof SPROC_DEFINITIONS
