import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { parseInBagOffers } from '../actions/inBagOffer';
import { deselectOfferFromReviewOrderAction } from '../actions/orderRewards';
import { startStore } from '../store.testing';
import { createRemoveSelectedRewardFromReviewOrderEpic } from './orderRewards';

const [coffee] = parseInBagOffers({ offers: [{ offerId: 1, title: 'Free Hot Coffee', isOfferInBag: true }] });
const pricing = { orderId: 7, storeNumber: '01204', paymentType: 1, promoCode: ['LUNCH10'] } as const;
const refusal = { error: 'LOY500', description: 'No', displayType: 'Custom Dialog' } as const;

it.each([
  ['prices the order anew once a reward is out', of({ httpStatus: 200 }), 'LOAD_REVIEW_ORDER'],
  ['says so when a reward stays in', throwError(() => refusal), 'OPEN_MODAL'],
])('%s', (_, answer, type) => {
  const { dispatch, dispatched } = startStore(createRemoveSelectedRewardFromReviewOrderEpic(() => answer));
  if (coffee) dispatch(deselectOfferFromReviewOrderAction(coffee, pricing));
  const reload = dispatched.find(action => action.type === 'LOAD_REVIEW_ORDER');
  expect(dispatched.map(action => action.type)).toContain(type);
  expect(reload).toEqual(type === 'OPEN_MODAL' ? undefined : { ...pricing, type });
});
