import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { isBreakdown, isServiceCode } from '#/state/services/api/lostAnswers';
import type { RootState } from '#/state/storeRef';

const { STATUS_CODE_401, STATUS_CODE_SE403 } = ErrorMapping;

/** Less than the minute after which the app looks for the last time what became of a wish. */
const LATEST_WORK_MS = 55_000;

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

/** The gateway refuses the wish, now and later. A session that has ended says nothing of the wish. */
export const isRefusal = (record: ApiError) => {
  const { error = '' } = record;
  const isOfSession = error === STATUS_CODE_401 || error === STATUS_CODE_SE403;
  return isServiceCode(error) && !isOfSession && !isBreakdown(record);
};

/** A gateway that has refused a wish, or broken down over it, is no longer at work on it. */
export const endIfOver = <Wish extends { openUntil: number }>(wish: Wish, record: ApiError): Wish =>
  isRefusal(record) || isBreakdown(record) ? { ...wish, openUntil: 0 } : wish;
