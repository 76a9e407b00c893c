export type Facts = Record<string, any>

/** What the factory built: any fact of the vehicle, and these lists. */
export interface BuildSheet extends Facts {
  equipment?: {
    standard?: Record<string, Facts[]>
    specialEquipment?: Facts[]
    seriesEquipment?: Facts[]
    genericEquipment?: Record<string, Facts[]>
  }
  technicalSpecification?: Facts
  engines?: Facts[]
  styles?: Facts[]
  factoryOptions?: Facts[]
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
  body: { report?: { text?: string; questions?: Question[] }[]; additionalNotes?: string }
}

/** What a seller answered about the condition of a vehicle, in one of two forms. */
export type MoreInformationReport = FirstReport | SecondReport
