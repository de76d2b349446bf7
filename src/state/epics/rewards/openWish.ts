import type { ApiError } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { LAST_LOOK_MS } from '#/state/epics/lookAgain';
import { isBreakdown, isRefused } from '#/state/services/api/lostAnswers';
import type { RootState } from '#/state/storeRef';

/** Over before the app looks for the last time what became of a wish, so that this look tells. */
const LATEST_WORK_MS = LAST_LOOK_MS - 5000;

/** The time from which the gateway can't be at work any more on what it is asked now. */
export const findLatestEnd = () => trueNow().ms + LATEST_WORK_MS;

/** Notes how things stand before the gateway is asked, so that the next answers tell whether it has booked the offer. */
export const noteSending = ({ rewards }: Pick<RootState, 'rewards'>) => ({
  pointsBefore: rewards.availablePoints ?? 0,
  offersBefore: entriesOf(rewards.answer?.rewardsResponse?.bonusOffers).length,
  isUnderWay: true,
  openUntil: findLatestEnd(),
});

export type OpenOffer = RedeemedOffer & ReturnType<typeof noteSending>;

/**
 * A gateway that has refused a wish, or broken down over it, is no longer at work on it. The time of the last try stays noted: it
 * says whose turn is next.
 */
export const endIfOver = <Wish extends { openUntil: number }>(wish: Wish, record: ApiError): Wish =>
  isRefused(record) || isBreakdown(record) ? { ...wish, openUntil: trueNow().ms } : wish;
