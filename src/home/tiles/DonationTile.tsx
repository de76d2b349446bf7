import { useAppSelector } from '#/state/hooks';
import { HomeScreenDonationTileView } from './HomeScreenDonationTileView';
import { useDonation } from './useDonation';

/** Stands on Home for as long as the chain asks, unless the customer has closed it. */
export function DonationTile() {
  const isAsked = useAppSelector(state => state.home.shouldShowDonationPrompt);
  const { isClosed, ...donation } = useDonation();
  return isAsked && !isClosed && <HomeScreenDonationTileView {...donation} />;
}
