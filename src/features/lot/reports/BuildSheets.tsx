import type { BuildSheet } from '../../../services/lotReports'
import { buildSheetSections } from './buildSheetSections'
import { FactSections } from './FactSections'

/** The build sheet of a vehicle. */
export const BuildSheets = ({ data }: { data: BuildSheet }) => <FactSections sections={buildSheetSections(data)} />
