/*
 * Names yards and narrows down a long list of them by state.
 */
import { i18n } from '../../../i18n/i18n'
import { ordinaryLetters } from '../../../i18n/ordinaryLetters'
import type { ClosestYard } from '../../../services/ycsService'

/** More than these are offered by state. */
const MANY = 100

/**
 * Yard 12 of type 'S' in TX starts with '12 - TX - '; for other types the state is left out, as
 * are empty parts.
 */
const nameOf = ({ yardNumber, yardStateCode, facilityTypeCode, yardName }: ClosestYard) =>
  [yardNumber, facilityTypeCode === 'S' && yardStateCode, ordinaryLetters.place(yardName)].filter(Boolean).join(' - ')

export const visitYards = {
  nameOf,

  // Up to 100 yards come back whole; from 101 on, only those of the state.
  toChoose: (yards: readonly ClosestYard[], state: string) =>
    yards.length > MANY ? yards.filter(({ yardStateCode }) => yardStateCode === state.trim()) : yards,

  /** Of one that may be missing in the list. */
  nameByNumber(yards: readonly ClosestYard[], yardNumber: number | undefined): string | undefined {
    if (yardNumber === undefined) return undefined
    const yard = yards.find((each) => each.yardNumber === yardNumber)
    return yard ? nameOf(yard) : `${i18n.translate('virtualQ.yardNumber')} ${yardNumber}`
  },
}
