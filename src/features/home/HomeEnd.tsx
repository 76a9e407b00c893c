import type { ComponentProps } from 'react'
import { HomeBanners, type NewsName } from './HomeBanners'
import { Promotions } from './Promotions'

/** What may come late without moving anything: news that home did not wait for, then what advertises. */
export const HomeEnd = ({ lateNews, ...rest }: ComponentProps<typeof Promotions> & { lateNews: readonly NewsName[] }) => (
  <>
    <HomeBanners navigator={rest.navigator} names={lateNews} />
    <Promotions {...rest} />
  </>
)
