import { i18n } from '../../../i18n/i18n'
import { BrandButton } from '../../../ui/BrandButton'
import { Text } from '../../../ui/Text'
import type { PanelViewProps } from './panelView'

/** A lot without a sale: the member can only keep an eye on it. */
export function UpcomingLotPanelView({ choice: { bar }, follow }: PanelViewProps) {
  const { button } = bar
  return (
    <>
      <Text variant="subheading">{i18n.translate('global.currentBid')}: ---</Text>
      {button && (
        <>
          <Text>{i18n.translate('lotDetails.panelViews.upcomingLotPanelView.addToWatchlistText')}</Text>
          <BrandButton text={i18n.translate(button.text)} onSubmit={() => follow(button.action)} testId="watchUpcomingLot" />
        </>
      )}
    </>
  )
}
