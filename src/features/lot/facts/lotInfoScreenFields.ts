import type { LotInfoField } from './lotInfoField'
import { LOT_INFO_FIELDS } from './lotInfoFields'

/** Facts of a lot on a tablet, for every site but the third brand's: those of the phone, and what else has room there. */
export const LOT_INFO_SCREEN_FIELDS: readonly LotInfoField[] = [
  ...LOT_INFO_FIELDS,
  { label: 'Grid/Row', dataField: 'gridRow', countryCodes: ['US', 'CA'], sortNumber: 10 },
  {
    label: 'Build sheets', dataField: 'buildSheets', countryCodes: ['DE', 'ES', 'IN'], sortNumber: 28,
    localizedLabel: 'lotdetails.lotInfo.buildSheets', hideIfEmpty: true,
  },
]
