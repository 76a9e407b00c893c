/** What only markets on older services need is loaded when a site is one. */
export { classic } from './classic'
export { memberConnect } from './memberConnect'
export { olderAuction } from './olderAuction'
