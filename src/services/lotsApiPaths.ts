/** Paths of the lots service, which the generic post client is given whole. */
export const LOTS_API_PATHS = {
  lotDetails: '/lots-api/v1/lot-details',
  solrLotDetails: '/lots-api/v1/solr-lot-details',
} as const
