import { theme } from './theme'

/** One ring for everything that the keyboard reaches; a mouse press shows none. */
export function installFocusRing(): void {
  const rule = document.createElement('style')
  rule.textContent = `:where(:focus-visible) { outline: 3px solid ${theme.colors.link}; outline-offset: 2px }`
  document.head.append(rule)
}
