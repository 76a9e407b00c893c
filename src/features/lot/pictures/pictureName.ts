import { i18n } from '../../../i18n/i18n'

/** Read out by a screen reader: "Picture 3 of 12". */
export const pictureName = (index: number, count: number) =>
  i18n.translate('lotdetails.picture.position').replace('{0}', String(index + 1)).replace('{1}', String(count))
