import {
  isRewardsFuelBurnEnabled,
  isTobaccoLoyaltyEnabled,
  isTobaccoLoyaltyNamed,
} from '#/foundation/commonUtils/preferences';
import type { RootState } from '#/state/storeRef';

type Session = Pick<RootState, 'session'>;

/** Fuel and tobacco can't be given away everywhere. */
export const hasRestrictedOffers = ({ session: { preferences } }: Session) =>
  isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyEnabled(preferences);

/** The same for the pages that are stores: they have tobacco only where the chain says so. */
export const hasRestrictedStoreOffers = ({ session: { preferences } }: Session) =>
  isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyNamed(preferences);
