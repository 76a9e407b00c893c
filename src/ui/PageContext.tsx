import { createContext, useContext, useMemo, type Context, type ReactNode } from 'react'

type Wrap = (content: ReactNode) => ReactNode

/** Puts the contexts of the page around what is drawn outside of its tree. */
export const PageContexts = createContext<Wrap>((content) => content)

interface PageContextProps<Value> {
  of: Context<Value>
  value: Value
  children: ReactNode
}

/**
 * Provides a context that also reaches the dialogs, pickers and messages which open from here. They lie over all
 * screens, in another place of the tree, so a plain provider ends at the page.
 */
export function PageContext<Value>({ of: Provided, value, children }: PageContextProps<Value>) {
  const outer = useContext(PageContexts)
  const provide = useMemo(() => {
    const inside: Wrap = (content) => (
      <PageContexts value={wrap}>
        <Provided value={value}>{content}</Provided>
      </PageContexts>
    )
    // What opens from a dialog has its contexts as well.
    const wrap: Wrap = (content) => outer(inside(content))
    return inside
  }, [outer, Provided, value])
  return provide(children)
}
