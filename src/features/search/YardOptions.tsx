/*
 * Lists the yards to choose from, grouped by state or country, with a search field above. The
 * yards come from the owner and their groups from useYards; until those arrive, the yards stand
 * ungrouped in their given order. The typed words then narrow the rows, and a press reports the
 * yard, or undefined for any.
 */
import { useMemo, useState } from 'react'
import { i18n } from '../../i18n/i18n'
import { ordinaryLetters } from '../../i18n/ordinaryLetters'
import type { FinderOption } from '../../services/finderDataConverter'
import { ListFilterSearchBar } from '../../ui/ListFilterSearchBar'
import { NoMatchingRecordsRow } from '../../ui/NoMatchingRecordsRow'
import { OptionRow } from '../../ui/OptionRow'
import { PagedList } from '../../ui/PagedList'
import { useYards } from './useYards'

export interface YardChoice {
  yards: readonly FinderOption[]
  /** 0 for any. */
  chosen: FinderOption['code']
  onChoose: (yard: FinderOption | undefined) => void
}

interface Row {
  /**
   * Missing in the row that stands for any yard.
   */
  yard?: FinderOption
  name: string
  /** State or country, as in the list of yards. */
  group?: string
}

/** A few rows above the chosen one stay in sight. */
const ABOVE = 3

/** The yards from which the vehicle finder lets choose, by state or country. */
export function YardOptions({ yards, chosen, onChoose }: YardChoice) {
  const [typed, setTyped] = useState('')
  const { data } = useYards()
  const rows = useMemo((): Row[] => {
    const groupOf = new Map(data?.groups.flatMap(({ state_name, locations }) => locations.map(({ yard_number }) => [yard_number, state_name])))
    const named = yards.map((yard) => {
      // The map is keyed by yard_number, and a Map does not convert its keys, so the code is made
      // a number first.
      const group = groupOf.get(Number(yard.code))
      return { yard, group, name: (group ? ordinaryLetters.yard : ordinaryLetters.place)(yard.description) }
    })
    // The undefined group comes first, so yards without a known group follow right after the row
    // for any.
    const groups = [undefined, ...(data?.groups ?? []).map(({ state_name }) => state_name)]
    return [{ name: i18n.translate('finder.form.anyLabel') }, ...groups.flatMap((group) => named.filter((row) => row.group === group))]
  }, [data, yards])

  const wanted = typed.trim().toLowerCase()
  // The group is searched too, so typing a state finds its yards even if their names lack it.
  const found = wanted ? rows.filter(({ name, group = '' }) => `${name} ${group}`.toLowerCase().includes(wanted)) : rows
  const isChosen = ({ yard }: Row) => (yard?.code ?? 0) === chosen
  // A changed key makes a new list, so that initialRow counts again once the groups arrive or the
  // search is emptied. A chosen row at 10 starts the list at 7; one at 2, or none found, starts it
  // at 0.
  return (
    <>
      <ListFilterSearchBar callback={setTyped} />
      <PagedList
        key={`${wanted} ${!data}`}
        rows={found}
        rowKey={({ yard }) => String(yard?.code)}
        sectionOf={({ group }) => group}
        renderRow={(row) => <OptionRow label={row.name} isChosen={isChosen(row)} onPress={() => onChoose(row.yard)} />}
        initialRow={wanted ? undefined : Math.max(0, found.findIndex(isChosen) - ABOVE)}
        empty={<NoMatchingRecordsRow />}
      />
    </>
  )
}
