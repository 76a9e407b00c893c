import { theme } from './theme'

/** One ring for everything that the keyboard reaches; a mouse press shows none. */
export function installFocusRing(): void {
  const rules = document.createElement('style')
  rules.textContent = `
    :where(:focus-visible) { outline: 3px solid ${theme.colors.link}; outline-offset: 2px }
    /* A row fills its list, which would cut off a ring around it. */
    :where([data-row] :focus-visible) { outline-offset: -3px }
  `
  document.head.append(rules)
}
