let holders = 0
let isDue = false

/** In the next frame: who comes after may have to wait as well. */
const remove = () => void requestAnimationFrame(() => isDue && !holders && document.querySelector('.opening')?.remove())

/** The application's name, with which the page begins. */
export const openingPage = {
  /** Keeps it for somebody who has nothing to show yet, until the function given back is called. */
  hold() {
    holders += 1
    return () => {
      holders -= 1
      remove()
    }
  },
  /** A screen has its place; the name goes as soon as nobody holds it. */
  end() {
    isDue = true
    remove()
  },
}
