import { i18n } from '../i18n/i18n'
import { showAlert } from '../platform/alert'
import { openWebLink } from '../state/site/openWebLink'

/** What the badge of the programme for the best used vehicles stands for. */
export const explainSelect = () =>
  showAlert(i18n.translate('lotdetails.select.title'), i18n.translate('lotdetails.select.description'), [
    { text: i18n.translate('lotdetails.select.learnMore'), onPress: () => openWebLink('qarvelSelect') },
    { text: i18n.translate('global.ok'), style: 'cancel' },
  ])
