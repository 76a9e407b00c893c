/** Codes of sites, of companies and of groups of sites. */
const CODE = /^(QXVL([A-Z]{2,3})?|WRKHUS|DEZUVI|RUDAVA|ZURIZE|MEAPLUS|REVUVOVE|QARVEL([A-Z]{2}|G1)?)$/
const CODE_IN_PATTERN = /QXVL|WRKHUS|DEZUVI|RUDAVA|ZURIZE|MEAPLUS|REVUVOVE/
/** A site's country has two letters, or is the Middle East; those of addresses have three. */
const COUNTRY = /^([A-Z]{2}|MEA)$/i
const COMPARING = ['includes', 'indexOf', 'has', 'some', 'every', 'startsWith', 'endsWith', 'match', 'search', 'test', 'localeCompare']
const WRAPPERS = ['ChainExpression', 'TSAsExpression', 'TSNonNullExpression', 'TSSatisfiesExpression', 'ParenthesizedExpression']

const plain = (node) => (node && WRAPPERS.includes(node.type) ? plain(node.expression) : node)

function textOf(node) {
  if (node.type === 'TemplateLiteral') return node.expressions.length ? '' : node.quasis[0].value.cooked
  return node.type === 'Literal' && typeof node.value === 'string' ? node.value : ''
}

const nameOf = (node) => (node.type === 'MemberExpression' ? node.property.name : node.name)

/** What a node is made of: the members of a list or a set, and the values of the constants that it names. */
function partsOf(node, constants, seen = new Set()) {
  node = plain(node)
  if (!node || seen.has(node)) return []
  seen.add(node)
  const inner = {
    ArrayExpression: () => node.elements,
    NewExpression: () => node.arguments,
    SpreadElement: () => [node.argument],
    MemberExpression: () => [node.object],
    Identifier: () => [constants.get(node.name)],
  }[node.type]?.()
  return [node, ...(inner ?? []).flatMap((part) => partsOf(part, constants, seen))]
}

const isCode = (node) =>
  CODE.test(textOf(node)) ||
  CODE_IN_PATTERN.test(node.regex?.pattern ?? '') ||
  nameOf(node) === 'SITE_GROUP_CODES' ||
  (nameOf(node) === 'siteCodes' && nameOf(plain(node.object ?? node)) === 'siteRegistry')

/** The country of a site, in whatever case. */
function isCountry(node) {
  const called = node.type === 'CallExpression' && plain(node.callee)
  if (called && /^to(Lower|Upper)Case$/.test(nameOf(called))) return isCountry(plain(called.object))
  return nameOf(node) === 'countryCode'
}

const noSiteCodes = {
  create(context) {
    const constants = new Map()
    const comparisons = []
    return {
      VariableDeclarator({ id, init }) {
        if (id.type === 'Identifier') constants.set(id.name, init)
        if (id.type === 'ObjectPattern') for (const { value } of id.properties) if (value?.type === 'Identifier') constants.set(value.name, init)
      },
      BinaryExpression(node) {
        if (/^[!=]==?$/.test(node.operator)) comparisons.push([node, [node.left, node.right]])
      },
      SwitchStatement(node) {
        for (const { test } of node.cases) if (test) comparisons.push([test, [node.discriminant, test]])
      },
      CallExpression(node) {
        const callee = plain(node.callee)
        if (callee.type === 'MemberExpression' && COMPARING.includes(nameOf(callee))) comparisons.push([node, [callee.object, ...node.arguments]])
      },
      'Program:exit'() {
        for (const [node, sides] of comparisons) {
          const parts = sides.flatMap((side) => partsOf(side, constants))
          if (parts.some(isCode) || (parts.some(isCountry) && parts.some((part) => COUNTRY.test(textOf(part))))) {
            context.report({ node, message: 'What differs between sites is a field of the site definition: give it a name, and ask for that.' })
          }
        }
      },
    }
  },
}

/** Rules of this code base, for the linter. */
export default { meta: { name: 'house' }, rules: { 'no-site-codes': noSiteCodes } }
