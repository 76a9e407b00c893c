import type { IconName } from './iconPaths'

export interface ToolbarItem {
  type: 'filter' | 'selectdates' | 'due' | 'sort' | 'save' | 'cancel' | 'clearall' | 'apply'
  /** Key of the label. */
  text: string
  icon: IconName
  handleClick?: () => void
  disabled?: boolean
  /** Marks what is in use, such as filters that narrow the list. */
  isActive?: boolean
}

/** All that a toolbar can hold, in its order; a screen picks what it needs and adds what a press does. */
export const TOOLBAR_ITEMS: readonly ToolbarItem[] = [
  { type: 'filter', text: 'global.filter', icon: 'filter' },
  { type: 'selectdates', text: 'global.selectDates', icon: 'calendar' },
  { type: 'due', text: 'global.totalDue', icon: 'cash' },
  { type: 'sort', text: 'global.sort', icon: 'sort' },
  { type: 'save', text: 'global.save', icon: 'star-outline' },
  { type: 'cancel', text: 'global.cancel', icon: 'close' },
  { type: 'clearall', text: 'global.clearAll', icon: 'delete' },
  { type: 'apply', text: 'global.apply', icon: 'check' },
]

type Use = Pick<ToolbarItem, 'handleClick' | 'disabled' | 'isActive'>

/** The items for which a screen has a use, in their order. */
export const toolbarOf = (uses: Partial<Record<ToolbarItem['type'], Use>>): ToolbarItem[] =>
  TOOLBAR_ITEMS.filter(({ type }) => uses[type]).map((item) => ({ ...item, ...uses[item.type] }))
