const WRAPPERS = ['observer', 'memo', 'forwardRef']

const isWrapper = ({ type, callee }) => type === 'CallExpression' && WRAPPERS.includes(callee.property?.name ?? callee.name)
const isFunction = ({ type }) => /Function/.test(type)
const nameOf = (node) => node.id?.name ?? (node.parent.type === 'VariableDeclarator' ? node.parent.id.name : undefined)

function functionsAround(node) {
  const around = []
  for (let each = node.parent; each; each = each.parent) if (isFunction(each)) around.push(each)
  return around
}

/**
 * React renews what `useEffectEvent` gives in plain components alone: within these wrappers it keeps what the first drawing
 * knew. Nobody sees in a hook who calls it.
 */
const noStaleEvents = {
  create(context) {
    const events = []
    const wrapped = new Set()
    return {
      CallExpression(node) {
        if (node.callee.name === 'useEffectEvent') events.push(node)
        if (isWrapper(node) && node.arguments[0]?.type === 'Identifier') wrapped.add(node.arguments[0].name)
      },
      'Program:exit'() {
        for (const node of events) {
          const isStale = functionsAround(node).some((each) => isWrapper(each.parent) || /^use[A-Z]/.test(nameOf(each)) || wrapped.has(nameOf(each)))
          if (isStale) context.report({ node, message: 'In an observer or memo this keeps what the first drawing knew, and a hook may be called there: take useNewest.' })
        }
      },
    }
  },
}

/** The linter's rule for events of effects. */
export default { meta: { name: 'effects' }, rules: { 'no-stale-events': noStaleEvents } }
