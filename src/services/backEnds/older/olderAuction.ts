/*
 * Asks the older auction service for coming lots, a login and the bid increments, and renames what
 * differs in its answers. Lots and increments pass through converters, while the login answer goes
 * back as it came. The site's auctionTrack is part of each address and is read when the operation
 * is called.
 */
import { listOf, type ServiceRow, type Wrapped } from '../../answerRows'
import { asAuctionUser, type LiveIncrement } from '../../auctionAccess'
import { converted, httpClient, path } from '../../httpClient'
import { site } from '../../serviceSite'
import type { BackEnd } from '../backEnd'
import type { g2Auction } from '../g2Auction'

const { get } = httpClient

/**
 * A picture comes either as its address or as an object that holds it; undefined passes through.
 */
const addressOf = (picture?: string | { url?: string }) => (typeof picture === 'object' ? picture.url : picture)

/** The same lot in the words of the newer live auction. */
function convertLot({ yard, codes, thumbnailImages, fullsizeImages, ...lot }: ServiceRow): ServiceRow {
  // Pictures are paired by position. The full-size list sets the count: with three of those and
  // two thumbnails, the third entry has an undefined thumbnailImage.
  const thumbnails = listOf(thumbnailImages)
  return {
    ...lot,
    yardName: yard?.name,
    lotDetailIconCodes: codes,
    images: listOf(fullsizeImages).map((picture, index) => ({ fullsizeImage: addressOf(picture), thumbnailImage: addressOf(thumbnails[index]) })),
  }
}

const convertIncrements = (rows: unknown) =>
  listOf(rows).map(({ incrementHighPrice, incrementAmount }): LiveIncrement => ({ highPrice: incrementHighPrice, incrementAmount }))

/** The live auction of the sites without `isG2Auction`. */
export const olderAuction = {
  getLotList: (yardNumber, lane, userNumber = 0) =>
    converted(
      get<Wrapped<{ futureLotsList?: unknown }> | undefined>(
        path`/auction_api/${site.auctionTrack}/data/lots/futurelots/${yardNumber}/${lane}/false`, asAuctionUser(userNumber, 'JUSTTEMP'),
      ),
      (answer) => ({ data: listOf(answer?.data?.futureLotsList).map(convertLot) }),
    ),
  // The current time in the query makes the address new, so that an earlier cached answer is not
  // used again.
  auctionUserLogin: ({ auctionKey, userNumber }, buyerToken) =>
    get(path`/auction_api/${site.auctionTrack}/data/sale/login/${auctionKey}/SI/?_=${Date.now()}`, asAuctionUser(userNumber, buyerToken)),
  liveBidIncrementModel: () =>
    converted(get(path`/auction_api/${site.auctionTrack}/data/app/reference?_=${Date.now()}`), (answer) => {
      // The default lets Object.entries run when the answer has no increments by country; the
      // result is then an empty object. Country keys are kept as they came, and only their rows
      // are converted.
      const { bidIncrements, bidIncrementsByCountry = {} } = answer?.data ?? {}
      return {
        data: {
          bidIncrements: convertIncrements(bidIncrements),
          bidIncrementsByCountry: Object.fromEntries(Object.entries(bidIncrementsByCountry).map(([country, rows]) => [country, convertIncrements(rows)])),
        },
      }
    }),
} satisfies Pick<BackEnd, keyof typeof g2Auction>
