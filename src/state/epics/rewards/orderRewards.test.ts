import { of, throwError } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { parseInBagOffers } from '#/state/actions/bag/inBagOffer';
import { deselectOfferFromReviewOrderAction } from '#/state/actions/rewards/orderRewards';
import { selectOfferAction } from '#/state/actions/rewards/rewards';
import { ownLookAgainEpic } from '#/state/epics/lookAgain';
import { startStore } from '#/state/store.testing';
import { createAddRewardToOrderEpic, createRemoveSelectedRewardFromReviewOrderEpic } from './orderRewards';

const [coffee] = parseInBagOffers({ offers: [{ offerId: 1, title: 'Free Hot Coffee', isOfferInBag: true }] });
const pricing = { orderId: 7, storeNumber: '01204', paymentType: 1, promoCode: ['LUNCH10'] } as const;
const refusal = { error: 'LOY500', description: 'No', displayType: 'Custom Dialog' } as const;
const lost = { error: 'Error-0', description: 'Gone', displayType: 'Ignore' } as const;

it.each([
  ['is out', of({ httpStatus: 200 }), false],
  ['stays in', throwError(() => refusal), true],
  ['may be out, as the answer was lost', throwError(() => lost), true],
])('prices the order anew when a reward %s', (_, answer, isTold) => {
  const { dispatch, dispatched } = startStore(createRemoveSelectedRewardFromReviewOrderEpic(() => answer));
  if (coffee) dispatch(deselectOfferFromReviewOrderAction(coffee, pricing));
  expect(dispatched).toContainEqual({ ...pricing, type: 'LOAD_REVIEW_ORDER' });
  expect(dispatched.some(({ type }) => type === 'OPEN_MODAL')).toBe(isTold);
});

afterEach(() => void vi.useRealTimers());

it('looks for points that are taken after the connection has broken off', async () => {
  vi.useFakeTimers();
  const { dispatch, dispatched } = startStore(
    createAddRewardToOrderEpic(() => throwError(() => lost)),
    ownLookAgainEpic,
  );
  const countLooks = () => dispatched.filter(({ type }) => type === 'GET_REWARDS').length;
  dispatch(selectOfferAction({ offerId: 1, points: 350 }));
  expect(countLooks()).toBe(1);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(3);
});
