import {
  isRewardsFuelBurnEnabled,
  isTobaccoLoyaltyEnabled,
  isTobaccoLoyaltyNamed,
} from '#/foundation/commonUtils/preferences';
import type { RootState } from '#/state/storeRef';

type Session = Pick<RootState, 'session'>;

/** Whether there may be offers for fuel or tobacco, which the law forbids in some places. */
export const hasRestrictedOffers = ({ session: { preferences } }: Session) =>
  isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyEnabled(preferences);

/** The same for the pages of the rewards store, which have tobacco only where the chain says so. */
export const hasRestrictedStoreOffers = ({ session: { preferences } }: Session) =>
  isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyNamed(preferences);
