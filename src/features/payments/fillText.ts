export { fillText } from '../../i18n/fillText'
