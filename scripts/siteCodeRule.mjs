/** Codes of sites, of companies and of groups of sites. */
const CODE = /^(QXVL[A-Z]{2,3}|WRKHUS|DEZUVI|RUDAVA|ZURIZE|MEAPLUS|REVUVOVE|QARVEL([A-Z]{2}|G1)?)$/
/** A site's country has two letters, or is the Middle East; those of addresses have three. */
const COUNTRY = /^([A-Z]{2}|MEA)$/

const textOf = ({ type, value }) => (type === 'Literal' && typeof value === 'string' ? value : '')

const isCode = (node) =>
  CODE.test(textOf(node)) || (node.type === 'MemberExpression' && node.object.name === 'SITE_GROUP_CODES')

const isCountry = (node) => (node.type === 'MemberExpression' ? node.property.name : node.name) === 'countryCode'

const noSiteCodes = {
  create(context) {
    const check = (node, isForbidden) =>
      isForbidden && context.report({ node, message: 'What differs between sites is a field of the site definition: give it a name, and ask for that.' })
    return {
      BinaryExpression(node) {
        const { left, right, operator } = node
        if (!/^[!=]==?$/.test(operator)) return
        check(node, isCode(left) || isCode(right) || (isCountry(left) && COUNTRY.test(textOf(right))))
      },
      SwitchCase: (node) => check(node, node.test && isCode(node.test)),
      CallExpression(node) {
        const { object, property } = node.callee
        if (property?.name !== 'includes') return
        check(node, node.arguments.some(isCode) || (object.type === 'ArrayExpression' && object.elements.some(isCode)))
      },
    }
  },
}

/** Rules of this code base, for the linter. */
export default { meta: { name: 'house' }, rules: { 'no-site-codes': noSiteCodes } }
