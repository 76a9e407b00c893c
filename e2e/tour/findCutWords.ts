/**
 * Words in sight that end in "…" or lie partly outside their box. It runs in the page. What shows three lines of more is
 * meant to be a beginning, and so is the example of what can be searched for.
 */
export const findCutWords = () =>
  Array.from(document.querySelectorAll<HTMLElement>('body *'))
    .filter((element) => {
      const isInput = element instanceof HTMLInputElement
      const isText = isInput || Array.from(element.childNodes).some((node) => node instanceof Text && node.data.trim())
      if (!isText || element instanceof SVGElement) return false
      const { overflowX, overflowY, webkitLineClamp } = getComputedStyle(element)
      if (Number(webkitLineClamp) >= 3 || element.dataset.testid === 'searchbarDefaultText') return false
      const hides = isInput || [overflowX, overflowY].some((overflow) => overflow === 'hidden' || overflow === 'clip')
      const { top, bottom, width } = element.getBoundingClientRect()
      return (
        hides &&
        width > 1 &&
        bottom > 0 &&
        top < innerHeight &&
        element.checkVisibility({ opacityProperty: true }) &&
        (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 4)
      )
    })
    .map((element) => (element instanceof HTMLInputElement ? element.value || element.placeholder : element.innerText).replace(/\s+/g, ' ').slice(0, 90))
