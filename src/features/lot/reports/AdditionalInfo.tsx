import type { MoreInformationReport } from '../../../services/lotReports'
import type { SiteDefinition } from '../../../site/siteDefinition'
import { conditionSections } from './conditionSections'
import { FactSections } from './FactSections'

interface AdditionalInfoProps {
  data: MoreInformationReport
  /** British sellers are asked in words of their own. */
  siteConfig?: SiteDefinition
}

/** The yes/no condition report of a lot. */
export const AdditionalInfo = ({ data, siteConfig }: AdditionalInfoProps) => (
  <FactSections sections={conditionSections(data, siteConfig)} />
)
