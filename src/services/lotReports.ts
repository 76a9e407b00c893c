export type Facts = Record<string, any>

type FactList = Facts[] | null
type FactGroups = Record<string, FactList> | null

/** What the factory built: any fact of the vehicle, and these lists. An empty one may be null. */
export interface BuildSheet extends Facts {
  equipment?: {
    standard?: FactGroups
    specialEquipment?: FactList
    seriesEquipment?: FactList
    genericEquipment?: FactGroups
  } | null
  technicalSpecification?: Facts | null
  engines?: FactList
  styles?: FactList
  factoryOptions?: FactList
}

export interface Question {
  key?: string
  qid?: string
  text?: string
  value?: unknown
}

/** Sections by name, each with notes or with questions. */
export type FirstReport = Record<string, string | Question[] | Record<string, Question> | null | undefined>

export interface SecondReport {
  condtionReportV2: true
  body?: { report?: { text?: string; questions?: Question[] | null }[] | null; additionalNotes?: string | null } | null
}

/** What a seller answered about the condition of a vehicle, in one of two forms. */
export type MoreInformationReport = FirstReport | SecondReport
