import { getFormattedPoints, remembered } from '#/foundation/commonUtils';
import { formatExpiryMonthAndDate } from '#/foundation/formatters';
import { getPointToNextFuelRewards } from '#/state/actions/fuel/fuel';
import type { ExpiringPoints, RewardsPointsExpiration } from '#/state/actions/rewards/pointsExpiration';
import type { RootState } from '#/state/storeRef';
import { getIsRewardsKnown } from './rewards';

/** What is left to spend: the gateway's balance less what it hasn't heard of yet. */
export const getSpendablePoints = ({ rewards, redeemedRewards }: Pick<RootState, 'rewards' | 'redeemedRewards'>) =>
  Math.max(0, (rewards.availablePoints ?? 0) - redeemedRewards.totalRedeemedNotSyncedPoints);

const getIsBalanceKnown = (state: Pick<RootState, 'rewards'>): boolean =>
  getIsRewardsKnown(state) && typeof state.rewards.availablePoints === 'number';

// Screens ask at every change of the store, and phones take their time to write a number.
const writeBalance = remembered(getFormattedPoints);
const writeExpiring = remembered(getFormattedPoints);

/** As long as nobody has told the balance, it isn't 0 but unknown. */
export const getPointsText = (state: Pick<RootState, 'rewards' | 'redeemedRewards'>): string =>
  getIsBalanceKnown(state) ? writeBalance(getSpendablePoints(state)) : '–';

/** What is missing for the first reward for fuel, as far as the balance is known. */
export const getPointsToFuelReward = (state: Pick<RootState, 'fuel' | 'rewards' | 'redeemedRewards'>): number =>
  getIsBalanceKnown(state) ? getPointToNextFuelRewards(getSpendablePoints(state), state.fuel.fuelRewards) : 0;

const getIsRewardPointsExpiring = (entry: ExpiringPoints | undefined): entry is { points: number; timeStamp: string } =>
  (entry?.points ?? 0) > 0 && Boolean(entry?.timeStamp);

/** "1,234 PTS EXPIRING 3/15". Only the first of them is named. */
export function getExpiringPointsText(expiration: RewardsPointsExpiration | undefined): string | undefined {
  const next = expiration?.pointsExpiringSoon[0];
  if (!getIsRewardPointsExpiring(next)) return undefined;
  return `${writeExpiring(next.points)} PTS EXPIRING ${formatExpiryMonthAndDate(next.timeStamp)}`;
}
