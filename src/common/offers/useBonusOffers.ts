import { useMemo } from 'react';
import type { Offer } from '#/state/actions/rewards/rewards';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { filterOfflineBonusOffers } from '#/state/reducers/rewards/offerRules';

/** The bonus offers that are of use now: without a network, only those that a register takes as they are. */
export function useBonusOffers(): readonly Offer[] {
  const isOnline = useIsOnline();
  const offers = useAppSelector(state => state.rewards.bonusOffers);
  return useMemo(() => (isOnline ? offers : filterOfflineBonusOffers<Offer>(offers)), [isOnline, offers]);
}

/** The same offer can be given to a customer twice, each with an id of its own; some have none. */
export const getOfferKey = ({ userOfferId, offerId }: Offer, index: number) =>
  String(userOfferId ?? `${offerId}-${index}`);
