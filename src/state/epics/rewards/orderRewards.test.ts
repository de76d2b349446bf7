/*
 * Runs the epics that put rewards into an order and take them out, each over a stubbed gateway
 * call, and checks the actions and the state that follow. The stub decides the case: a plain value
 * answers at once, an error refuses or loses the answer, and a Subject answers when the test says
 * so. Where an answer is lost, fake time and a later rewards answer show what became of the offer.
 * Taps in quick succession show that offers wait for one another and that a repeated one isn't
 * paid for twice.
 */
import { NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import type { AppAction } from '#/state/actions';
import { closeModalAction, openModalAction } from '#/state/actions/app/modal';
import { parseInBagOffers } from '#/state/actions/bag/inBagOffer';
import { deselectOfferFromBagAction, deselectOfferFromReviewOrderAction } from '#/state/actions/rewards/orderRewards';
import {
  getRewardsSuccessAction,
  type Offer,
  selectOfferAction,
  selectOfferFromBagAction,
} from '#/state/actions/rewards/rewards';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { errorModalOpenAction } from '#/state/epics/failure';
import { startStore } from '#/state/store.testing';
import {
  createAddBagRewardToOrderEpic,
  createAddRewardToOrderEpic,
  createRemoveSelectedRewardFromBagEpic,
  createRemoveSelectedRewardFromReviewOrderEpic,
} from './orderRewards';
import { tellLateEpic } from './rewardOutcome';

/**
 * The first entry may be undefined to the compiler, so the tests check it before they dispatch it.
 */
const [coffee] = parseInBagOffers({ offers: [{ offerId: 1, title: 'Free Hot Coffee', isOfferInBag: true }] });
const pricing = { orderId: 7, storeNumber: '01204', paymentType: 1, promoCode: ['LUNCH10'] } as const;
const refusal = { error: 'LOY500', description: 'No', displayType: 'Custom Dialog' } as const;
const lost = { error: 'Error-0', description: 'Gone', displayType: 'Ignore' } as const;

// The order is priced anew in all three cases, as takeOut sends the same reload after a success
// and hands it to failRelease after a failure. Only a failure opens a dialog.
it.each([
  ['is out', of({ httpStatus: 200 }), false],
  ['stays in', throwError(() => refusal), true],
  ['may be out, as the answer was lost', throwError(() => lost), true],
])('prices the order anew when a reward %s', (_, answer, isTold) => {
  const { dispatch, dispatched } = startStore(createRemoveSelectedRewardFromReviewOrderEpic(() => answer));
  if (coffee) dispatch(deselectOfferFromReviewOrderAction(coffee, pricing));
  expect(dispatched).toContainEqual(expect.objectContaining({ ...pricing, type: 'LOAD_REVIEW_ORDER' }));
  expect(dispatched.some(({ type }) => type === 'OPEN_MODAL')).toBe(isTold);
});

afterEach(() => void vi.useRealTimers());

// A count of 1 shows that the offer was added though its answer was lost, so the customer gets to
// the bag. A count of 0 settles nothing in their favour, so a dialog opens.
it.each([
  ['shows the bag', 1, 'RESET'],
  ['says that it may still come', 0, 'OPEN_MODAL'],
])('%s when the answer is lost and the order has the reward %i times', async (_, countOfferInBag, type) => {
  vi.useFakeTimers();
  const { dispatch, dispatched } = startStore(createAddRewardToOrderEpic(() => throwError(() => lost)));
  dispatch(selectOfferAction({ offerId: 1, points: 350 }));
  const rewardStoreOffers = [{ pointsCategory: 350, offer: [{ offerId: 1, countOfferInBag }] }];
  dispatch(getRewardsSuccessAction({ availablePoints: 850, rewardStoreOffers }, [], [], false, true));
  await vi.advanceTimersByTimeAsync(10_000);
  // The list must have exactly one entry: showing the bag and opening a dialog for the same tap
  // would fail here.
  const ends = dispatched.filter(action => ['RESET', 'OPEN_MODAL'].includes(action.type));
  expect(ends).toMatchObject([{ type }]);
});

it('doesn’t take what the next customer has in the bag for a reward that nobody answered', async () => {
  vi.useFakeTimers();
  const { dispatch, dispatched } = startStore(
    createAddRewardToOrderEpic(() => throwError(() => lost)),
    tellLateEpic,
  );
  // The answer is lost and no rewards arrive in these ten seconds, so the question is still open
  // when the customer logs out.
  dispatch(selectOfferAction({ offerId: 1, points: 350 }));
  await vi.advanceTimersByTimeAsync(10_000);
  dispatch(logoutSuccessAction());
  const rewardStoreOffers = [{ pointsCategory: 350, offer: [{ offerId: 1, countOfferInBag: 1 }] }];
  dispatch(getRewardsSuccessAction({ availablePoints: 850, rewardStoreOffers }, [], [], false, true));
  // The rewards are themselves the last action, so neither a dialog nor a way to the bag followed
  // from the count of 1.
  expect(dispatched.at(-1)).toMatchObject({ type: 'GET_REWARDS_SUCCESS' });
});

it('pays once for an offer that is tapped again while it is on its way, and adds another after it', async () => {
  const sent: unknown[] = [];
  const answers: Subject<{ httpStatus: number }>[] = [];
  // Each call hands out a Subject of its own, so the test decides when each offer is answered.
  const select = ({ offerId }: Offer) => {
    sent.push(offerId);
    const answer = new Subject<{ httpStatus: number }>();
    answers.push(answer);
    return answer;
  };
  const { dispatch } = startStore(createAddRewardToOrderEpic(select));
  // Three taps before any answer: 1 is sent, 2 waits behind it, and the second 1 is dropped by
  // isOnItsWay because the first is still open.
  for (const offerId of [1, 2, 1]) dispatch(selectOfferAction({ offerId, points: 350 }));
  await vi.waitFor(() => expect(sent).toEqual([1]));
  answers[0]?.next({ httpStatus: 200 });
  answers[0]?.complete();
  await vi.waitFor(() => expect(sent).toEqual([1, 2]));
  answers[1]?.next({ httpStatus: 200 });
  answers[1]?.complete();
  // A third request could only come after the second answer, so some time passes before its
  // absence is checked.
  await new Promise(resolve => setTimeout(resolve, 20));
  expect(sent).toEqual([1, 2]);
});

it('adds another offer at once while nobody knows what became of the first one, which isn’t sent again', async () => {
  vi.useFakeTimers();
  const select = vi.fn((_offer: Offer) => throwError(() => lost));
  const { dispatch } = startStore(createAddRewardToOrderEpic(select));
  // Each round lets the looks pass and closes the dialog before the next tap. Offer 2 is sent
  // although 1 is unsettled, while the third tap finds 1 still in doubt and sends nothing.
  for (const offerId of [1, 2, 1]) {
    dispatch(selectOfferAction({ offerId, points: 350 }));
    await vi.advanceTimersByTimeAsync(10_000);
    dispatch(closeModalAction());
  }
  expect(select.mock.calls.map(([{ offerId }]) => offerId)).toEqual([1, 2]);
});

const adding = openModalAction('REWARDS_LOADING_MODAL');
const refusedBefore = errorModalOpenAction({ error: refusal });

// The last column is the dialog that remains. A dismissal passes unlessReadingElse only over
// REWARDS_LOADING_MODAL, so the first case ends with none and the second keeps the earlier error.
it.each<[string, AppAction, Observable<{ httpStatus: number }>, string | null]>([
  ['ends the word that it is being added', adding, of({ httpStatus: 200 }), null],
  ['leaves what else the customer reads', refusedBefore, of({ httpStatus: 200 }), 'ERROR_MODAL'],
  ['is refused in place of that word', adding, throwError(() => refusal), 'ERROR_MODAL'],
])('a reward for the bag %s, and bag and points are loaded anew', async (_, opening, answer, modalName) => {
  const { dispatch, dispatched, getState } = startStore(createAddBagRewardToOrderEpic(() => answer));
  dispatch(selectOfferFromBagAction({ offerId: 1, points: 350 }));
  dispatch(opening);
  // The choice is settled once openSelections is empty, so the dialog and the reloads are checked
  // only then.
  await vi.waitFor(() => expect(getState().rewards.openSelections).toEqual([]));
  expect(getState().modal.modalName).toBe(modalName);
  const types = dispatched.map(({ type }) => type);
  expect(types).toEqual(expect.arrayContaining(['LOAD_BAG_DETAILS', 'GET_REWARDS']));
});

it('loads the bag unseen once a reward is out of it', () => {
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, dispatched, getState } = startStore(createRemoveSelectedRewardFromBagEpic(() => answer));
  if (coffee) dispatch(deselectOfferFromBagAction(coffee));
  expect(getState().loading.isActive).toBe(true);
  // The indicator goes off with this answer although LOAD_BAG_DETAILS has just gone out, because
  // that reload is wrapped in unseen.
  answer.next({ httpStatus: 200 });
  expect(dispatched.some(({ type }) => type === 'LOAD_BAG_DETAILS')).toBe(true);
  expect(getState().loading.isActive).toBe(false);
});

it('takes two offers out of the bag for two taps', () => {
  const offers = parseInBagOffers({ offers: [1, 2].map(offerId => ({ offerId, isOfferInBag: true })) });
  const answers = offers.map(() => new Subject<{ httpStatus: number }>());
  // The call is counted before the stub runs, so the first one reads index 0. A call too many gets
  // NEVER, and so no success.
  const remove = vi.fn((): Observable<{ httpStatus: number }> => answers[remove.mock.calls.length - 1] ?? NEVER);
  const { dispatch, dispatched } = startStore(createRemoveSelectedRewardFromBagEpic(remove));
  for (const offer of offers) dispatch(deselectOfferFromBagAction(offer));
  // Each answer is completed before the next one is emitted. A Subject doesn't replay, so a value
  // emitted before its removal is subscribed would be lost.
  for (const answer of answers) {
    answer.next({ httpStatus: 200 });
    answer.complete();
  }
  expect(dispatched.filter(({ type }) => type === 'DESELECT_OFFER_SUCCESS')).toHaveLength(2);
});
