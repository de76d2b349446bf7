import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { entriesOf } from '#/foundation/sent';
import type { RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { isBreakdown } from '#/state/services/api/lostAnswers';
import type { RootState } from '#/state/storeRef';

const { STATUS_CODE_401, STATUS_CODE_SE403 } = ErrorMapping;

/** The last look at what became of it, after a minute, comes later. */
const LATEST_WORK_MS = 55_000;

/** From when on the gateway can't be at work any more on what it was asked just now. */
export const findLatestEnd = () => trueNow().ms + LATEST_WORK_MS;

/** By this the next answers tell whether the gateway has booked what it is asked now. */
export const noteSending = ({ rewards }: Pick<RootState, 'rewards'>) => ({
  pointsBefore: rewards.availablePoints ?? 0,
  offersBefore: entriesOf(rewards.answer?.rewardsResponse?.bonusOffers).length,
  isUnderWay: true,
  openUntil: findLatestEnd(),
});

export type OpenOffer = RedeemedOffer & ReturnType<typeof noteSending>;

/** The gateway won't take it, now or later. A session that has ended says nothing of what was asked, nor do the app's own codes. */
export const isRefusal = (record: ApiError) => {
  const { error = '' } = record;
  const isOfSession = error === STATUS_CODE_401 || error === STATUS_CODE_SE403;
  return /^(?!ME)[A-Z]+\d+$/.test(error) && !isOfSession && !isBreakdown(record);
};

/** One that refuses, or says that it broke down, is no longer at work. */
export const endIfOver = <Wish extends { openUntil: number }>(wish: Wish, record: ApiError): Wish =>
  isRefusal(record) || isBreakdown(record) ? { ...wish, openUntil: 0 } : wish;
