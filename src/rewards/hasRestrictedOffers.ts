import { isRewardsFuelBurnEnabled, isTobaccoLoyaltyEnabled } from '#/foundation/commonUtils';
import type { RootState } from '#/state/storeRef';

/** Fuel and tobacco can't be given away everywhere. */
export const hasRestrictedOffers = ({ session: { preferences } }: Pick<RootState, 'session'>) =>
  isRewardsFuelBurnEnabled(preferences) || isTobaccoLoyaltyEnabled(preferences);
