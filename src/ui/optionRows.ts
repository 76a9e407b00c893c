import { i18n } from '../i18n/i18n'

/** An entry of the option list; which fields it has is its opener's affair. */
export type OptionEntry = object

const fieldsOf = (entry: OptionEntry) => entry as Readonly<Record<string, unknown>>

export interface OptionNaming {
  /** Field that holds the label; "localizedString" holds the label's key. */
  keyType: string
  /** Field that identifies an entry. */
  code?: string
}

export function optionLabel(entry: OptionEntry, keyType: string): string {
  const value = String(fieldsOf(entry)[keyType] ?? '')
  const label = keyType === 'localizedString' ? i18n.translateIfKnown(value) : value
  const secondKey = fieldsOf(entry).sortTypeLocalizedString
  return secondKey ? `${label} - ${i18n.translateIfKnown(String(secondKey))}` : label
}

export const isPreselected = (entry: OptionEntry, code: string | undefined, preSelectedValue: unknown) =>
  !!code && fieldsOf(entry)[code] === preSelectedValue

/** Entries whose description holds the text; one without a description cannot be found. */
export function filterOptions<T extends OptionEntry>(entries: readonly T[], search: string): T[] {
  const wanted = search.toLowerCase()
  return entries.filter((entry) => {
    const { description } = fieldsOf(entry)
    return description && String(description).toLowerCase().includes(wanted)
  })
}
