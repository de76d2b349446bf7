import { type ApiError, ErrorMapping } from '#/foundation/errors';
import { trueNow } from '#/foundation/phoneClock';
import { isBreakdown } from '#/state/services/api/lostAnswers';

const { STATUS_CODE_401, STATUS_CODE_SE403 } = ErrorMapping;

const LATEST_WORK_MS = 60_000;

/** From when on the gateway can't be at work any more on what it was asked just now. */
export const findLatestEnd = () => trueNow().ms + LATEST_WORK_MS;

/** One that says that it broke down is no longer at work. */
export const endIfOver = <Wish extends { openUntil: number }>(wish: Wish, record: ApiError): Wish =>
  isBreakdown(record) ? { ...wish, openUntil: 0 } : wish;

/** The gateway won't take it, now or later. A session that has ended says nothing of what was asked, nor do the app's own codes. */
export const isRefusal = (record: ApiError) => {
  const { error = '' } = record;
  const isOfSession = error === STATUS_CODE_401 || error === STATUS_CODE_SE403;
  return /^(?!ME)[A-Z]+\d+$/.test(error) && !isOfSession && !isBreakdown(record);
};
