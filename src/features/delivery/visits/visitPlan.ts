interface PlannedLot {
  /** As typed; a visit may be for a lot whose number is not at hand. */
  lotNumber: string
  /** Codes; left out for a lot that has those of the whole visit. */
  reasons?: readonly string[]
}

/** What somebody comes to a yard for. */
export interface VisitPlan {
  reasons: readonly string[]
  lots: readonly PlannedLot[]
}

export const MOST_LOTS = 10

const UNNAMED: PlannedLot = { lotNumber: '' }

const toggled = (codes: readonly string[], code: string) => (codes.includes(code) ? codes.filter((each) => each !== code) : [...codes, code])

const isFor = (lotNumber: string) => (lot: PlannedLot) => lot.lotNumber.trim() === lotNumber

const withLot = (plan: VisitPlan, index: number, changes: Partial<PlannedLot>): VisitPlan => ({
  ...plan,
  lots: plan.lots.map((lot, place) => (place === index ? { ...lot, ...changes } : lot)),
})

/** A single lot has the reasons of the visit. */
const reasonsOf = ({ reasons, lots }: VisitPlan, index: number) => (lots.length > 1 && lots[index]?.reasons) || reasons

/** Each change gives a new plan. */
export const visitPlan = {
  empty: { reasons: [], lots: [UNNAMED] } as VisitPlan,

  reasonsOf,

  withCount: (plan: VisitPlan, count: number): VisitPlan => ({ ...plan, lots: Array.from({ length: count }, (_, index) => plan.lots[index] ?? UNNAMED) }),

  /** What holds for the visit then holds for all its lots. */
  toggleReason: ({ reasons, lots }: VisitPlan, code: string): VisitPlan => ({
    reasons: toggled(reasons, code),
    lots: lots.map(({ lotNumber }) => ({ lotNumber })),
  }),

  toggleLotReason: (plan: VisitPlan, index: number, code: string) => withLot(plan, index, { reasons: toggled(reasonsOf(plan, index), code) }),

  writeLotNumber: (plan: VisitPlan, index: number, lotNumber: string) => withLot(plan, index, { lotNumber }),

  has: ({ lots }: VisitPlan, lotNumber: string) => lots.some(isFor(lotNumber)),

  /** Takes the first lot without a number, or adds one; what was typed stays. */
  togglePicked(plan: VisitPlan, lotNumber: string): VisitPlan {
    const { lots } = plan
    if (lots.some(isFor(lotNumber))) {
      const others = lots.filter((lot) => !isFor(lotNumber)(lot))
      return { ...plan, lots: others.length ? others : [UNNAMED] }
    }
    const free = lots.findIndex(isFor(''))
    return free < 0 ? { ...plan, lots: [...lots, { lotNumber }] } : withLot(plan, free, { lotNumber })
  },
}
