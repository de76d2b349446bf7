/*
 * Runs the ordering summary epic in a started store with made-up replies and checks when the phone
 * nudges, what a failed load leaves in the state, and that a failure opens no modal once the page
 * has changed. The haptics module is mocked, so that nudges can be counted.
 */
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { nudge } from '#/platform/haptics';
import { loadOrderingSummaryAction, type OrderingSummaryReply } from '#/state/actions/tracking/orderingSummary';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createLoadOrderingSummaryEpic } from './orderingSummary';

vi.mock('#/platform/haptics');
// Calls of the mock would otherwise add up from case to case and spoil the counts.
beforeEach(() => void vi.clearAllMocks());

/**
 * Dispatches one load per reply and returns the summary as it stands after the last; null makes
 * that request fail.
 */
function load(...replies: (OrderingSummaryReply | null)[]) {
  const failure = { error: 'OE1', description: 'No', displayType: 'Ignore' };
  const next = () => {
    const reply = replies.shift();
    return reply ? of({ httpStatus: 200, ...reply }) : throwError(() => failure);
  };
  const { dispatch, getState } = startStore(createLoadOrderingSummaryEpic(next));
  // The number is taken once at the start, because next() shortens replies during the dispatches.
  for (let left = replies.length; left > 0; left -= 1) dispatch(loadOrderingSummaryAction());
  return getState().orderingSummary;
}

it.each([
  ['grows', [2, 3], 1],
  ['shrinks', [3, 2], 0],
  ['is emptied', [3, 0], 0],
  ['is seen for the first time', [3], 0],
])('is felt when the bag %s', (_, counts, times) => {
  // With 2 and then 3, the first reply only makes the bag known, and the second nudges since 2 <
  // 3.
  load(...counts.map(itemsInCart => ({ cartOrderId: 7, itemsInCart })));
  expect(nudge).toHaveBeenCalledTimes(times);
});

it('keeps what was known when the next summary fails', () => {
  const selectedStore = { storeNumber: '1', inAppPaymentByGooglePayAvailable: true };
  const summary = load({ cartOrderId: 7, itemsInCart: 2, selectedStore, allowedToPayInAppByGooglePay: true }, null);
  expect(summary).toMatchObject({
    isLoading: false,
    error: { error: 'OE1' },
    itemsInCart: 2,
    hasSelectedStore: true,
    isMobilePayEnabled: true,
  });
});

it('tells nobody that it failed who has left the bag since', () => {
  const answer = new Subject<never>();
  const place = { index: 1, routes: ['Tabs', 'OrderBag'].map(name => ({ routeName: name, key: name })) };
  const { dispatch, getState } = startStoreAt(
    place,
    createLoadOrderingSummaryEpic(() => answer),
  );
  dispatch(loadOrderingSummaryAction());
  // The page changes between request and failure, by altering the very object that the store was
  // started with.
  place.index = 0;
  answer.error({ error: 'SE500', displayType: 'Custom Dialog' });
  expect(getState()).toMatchObject({ modal: { isActive: false }, orderingSummary: { isLoading: false } });
});
