/*
 * Checks that a form closes when its request is answered during the same visit, and stays open
 * when the answer belongs to an earlier one. Each entry of forms gives a page, the action that it
 * sends and the epics that handle it, and one test plays them through the same scenario. The
 * requests of both visits hang on a single Subject, so the test decides when an answer comes.
 */
import { type Observable, Subject, take } from 'rxjs';
import { expect, it } from 'vitest';
import { backAction, navigateAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { Route } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { updateAccountPreferencesAction, updateCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { addGiftCardAction } from '#/state/actions/giftCards/addGiftCard';
import { loadReloadAlertAction } from '#/state/actions/giftCards/reloadAlert';
import { removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { addCreditCardAction, addInAppCreditCardAction, editCreditCardAction } from '#/state/actions/pay/creditCard';
import { inAppCard, typedCard } from '#/state/actions/pay/creditCard.testing';
import { addDefaultPaymentTypeAction } from '#/state/actions/pay/paymentMethod';
import { linkRewardCardAction } from '#/state/actions/pay/rewardCard';
import { startStoreAt } from '#/state/store.testing';
import { createUpdateAccountPreferencesEpic, createUpdateCustomerAccountEpic } from './account/customerAccount';
import { createAddCardEpic, createAddGiftCardNavigatorEpic, createLinkedCardEpic } from './giftCards/addGiftCard';
import { CreateLoadReloadAlertValuesEpic } from './giftCards/giftCards';
import { createRemoveGiftCardEpic } from './giftCards/removeGiftCard';
import { createAddCreditCardEpic, createAddInAppCreditCardEpic, createEditCreditCardEpic } from './pay/creditCard';
import { createAddDefaultPaymentMethodEpic } from './pay/paymentMethod';
import { createLinkedRewardsCardEpic } from './pay/rewardCard';
import type { Epic } from './runner';
import { createReAuthorizationAndNavigateBackEpic } from './session/appStart';

/** Good for all of them. */
const answer = { httpStatus: 200, creditCards: [], userPaymentSourceId: 5, giftCardID: 5, message: null };
/**
 * A function without parameters can stand in for one that takes some, so this one type serves for
 * the different services.
 */
type Ask = () => Observable<typeof answer>;

const editedCard = { creditCardId: 1, cardNickName: '', expiryMonth: '01', expiryYear: '2040' };

/**
 * The epics are made by a function because each run binds them to its own answers. AddNewGiftCard
 * brings three, one of them without a request of its own.
 */
const forms: [RouteName, AppAction, (ask: Ask) => Epic[]][] = [
  [
    'EditPersonalInfo',
    updateCustomerAccountAction({ firstName: 'Anna' }, { closes: 'EditPersonalInfo' }),
    ask => [createUpdateCustomerAccountEpic(ask)],
  ],
  [
    'AccountSettingsAndPreferences',
    updateAccountPreferencesAction({}, { closes: 'AccountSettingsAndPreferences' }),
    ask => [createUpdateAccountPreferencesEpic(ask)],
  ],
  [
    'ReloadAlert',
    loadReloadAlertAction({ giftCardID: 1, customThreshold: 5 }),
    ask => [CreateLoadReloadAlertValuesEpic(ask)],
  ],
  ['EditCreditCard', editCreditCardAction(editedCard), ask => [createEditCreditCardEpic(ask)]],
  ['AddCreditCard', addCreditCardAction(typedCard), ask => [createAddCreditCardEpic(ask)]],
  ['AddInAppCreditCard', addInAppCreditCardAction(inAppCard), ask => [createAddInAppCreditCardEpic(ask)]],
  ['LinkRewardsCard', linkRewardCardAction({ rewardCardNumber: '1' }), ask => [createLinkedRewardsCardEpic(ask)]],
  ['EditDefaultPaymentMethod', addDefaultPaymentTypeAction(), ask => [createAddDefaultPaymentMethodEpic(ask)]],
  ['GiftCardDetail', removeCardsAction(1, 'GiftCardDetail'), ask => [createRemoveGiftCardEpic(ask, ask)]],
  [
    'AddNewGiftCard',
    addGiftCardAction({ giftCardNumber: '1', pin: '1' }),
    ask => [createAddCardEpic(ask), createLinkedCardEpic(ask, ask), createAddGiftCardNavigatorEpic()],
  ],
];

it.each(forms)('%s closes for an answer to this visit, and for none to an earlier one', (page, wish, createEpics) => {
  const answers = new Subject<typeof answer>();
  // Changed in place below, so that the store sees the page go and come back.
  const routes: Route[] = [{ routeName: page, key: page }];
  // Its request stays open, as nothing is ever sent through this Subject.
  const reAuthorize = createReAuthorizationAndNavigateBackEpic(() => new Subject());
  // take(1) ends a request after one value, as an HTTP call would. Without it the request of the
  // first visit would go on listening and receive the answers meant for the second.
  const { dispatch, dispatched } = startStoreAt(
    { index: 0, routes },
    ...createEpics(() => answers.pipe(take(1))),
    reAuthorize,
  );
  // A form closes by a BACK action, so the record of dispatched actions tells whether it did.
  const isClosed = () => dispatched.some(({ type }) => type === 'BACK');

  dispatch(wish);
  // The page must be gone from the routes before BACK is dispatched: a visit ends when the page is
  // found no longer open at such an action. If it were still there, the visit would count as
  // unbroken.
  const [form] = routes.splice(0);
  dispatch(backAction(page));
  if (form) routes.push(form);
  // The page returns under the same key, so comparing keys couldn't tell the two visits apart.
  dispatch(navigateAction(to(page)));
  // The BACK that the test itself dispatched would otherwise be taken for a closing.
  dispatched.length = 0;
  // A gift card is checked, then linked.
  answers.next(answer);
  // Where one request is enough, this second value finds nobody listening.
  answers.next(answer);
  expect(isClosed()).toBe(false);

  // The same wish within the new visit has to close the page; without this half, an epic that
  // closes nothing would pass.
  dispatch(wish);
  answers.next(answer);
  answers.next(answer);
  expect(isClosed()).toBe(true);
});
