import { laterPart } from '../../../platform/laterPart'

/** Behind a tab that few open first. */
export const PopularLots = laterPart(async () => (await import('./PopularLotsNearYou')).PopularLotsNearYou)
