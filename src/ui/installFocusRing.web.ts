import { theme } from './theme'

/** One ring for everything that the keyboard reaches; a mouse press shows none. */
export function installFocusRing(): void {
  const rules = document.createElement('style')
  rules.textContent = `
    :where(:focus-visible) { outline: 2px solid ${theme.colors.link}; outline-offset: 2px }
    /* A row fills its list, which would cut off a ring around it. */
    :where([data-row] :focus-visible) { outline-offset: -2px }
    /* Browsers know no hitSlop: what has one gets an unseen plane as large as a finger. */
    [data-roomy]::after { content: ''; position: absolute; inset: 50% auto auto 50%; width: max(100%, 44px); height: max(100%, 44px); transform: translate(-50%, -50%) }
  `
  document.head.append(rules)
}
