/**
 * Words in sight that end in "…", lie partly outside their box or break in their middle. It runs in the page, which knows no
 * helpers of the compiler: functions in it have no names. What shows three lines of more is meant to be a beginning, and so is
 * the example of what can be searched for.
 */
export const findCutWords = () => {
  const piece = document.createRange()
  return Array.from(document.querySelectorAll<HTMLElement>('body *'))
    .filter((element) => {
      const isInput = element instanceof HTMLInputElement
      const texts = Array.from(element.childNodes).filter((node): node is Text => node instanceof Text && !!node.data.trim())
      if (!(isInput || texts.length) || element instanceof SVGElement) return false
      const { overflowX, overflowY, webkitLineClamp } = getComputedStyle(element)
      if (Number(webkitLineClamp) >= 3 || ['searchbarDefaultText', 'fieldExample'].includes(element.dataset.testid ?? '')) return false
      const hides = isInput || [overflowX, overflowY].some((overflow) => overflow === 'hidden' || overflow === 'clip')
      const { top, bottom, width } = element.getBoundingClientRect()
      const isInSight = width > 1 && bottom > 0 && top < innerHeight && element.checkVisibility({ opacityProperty: true })
      if (!isInSight) return false
      if (hides && (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 4)) return true
      // The sign of a soft hyphen counts to the letter behind it, which is left out.
      return texts.some((text) =>
        Array.from(text.data.matchAll(/(?<!\u00ad)\p{L}[\p{L}\p{M}]+/gu)).some(({ 0: word, index }) => {
          piece.setStart(text, index)
          piece.setEnd(text, index + word.length)
          const lines = Array.from(piece.getClientRects(), ({ top: line }) => line)
          return Math.max(...lines) - Math.min(...lines) > 8
        }),
      )
    })
    .map((element) => (element instanceof HTMLInputElement ? element.value || element.placeholder : element.innerText).replace(/\s+/g, ' ').slice(0, 90))
}
