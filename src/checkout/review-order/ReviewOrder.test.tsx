/*
 * Tests the review screen as a whole, against a test store that records the actions dispatched to
 * it. Most tests open the screen with a priced order, press what a customer would press, and play
 * the server by dispatching the success or failure action themselves. They then check the visible
 * text, the state of the store or how often an action was sent. Time stands still unless a test
 * moves it.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams } from '#/router/types';
import {
  actionedOrderFailureAction,
  loadReviewOrderAction,
  loadReviewOrderFailureAction,
  loadReviewOrderSuccessAction,
  setOrderCheckoutUserSelectionAction,
} from '#/state/actions/bag/order';
import { loadCurrentOrderSuccessAction } from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { getPaymentMethodSuccessAction, parsePaymentMethodReply } from '#/state/actions/pay/paymentMethod';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { ReviewOrderScreen } from './ReviewOrderScreen';

// Taps, refusals and returns to the app are judged by elapsed time here, so the clock has to be in
// the test's hands before the screen is drawn.
beforeEach(() => void vi.useFakeTimers());
// Real timers come back after each test, so that a faked clock does not carry over into the next.
afterEach(() => void vi.useRealTimers());

const store = { storeNumber: '01204', addressLine1: '940 Linden Street' };
/**
 * The sums below follow from these numbers. The suggested tips are 15% and 20% of 10, so $1.50 and
 * $2.00, and the order costs $11.40 before tip and donation.
 */
const bag: OrderReply = {
  orderId: 7,
  customerId: 1,
  sourceType: 1,
  orderStatus: 'INCART',
  deliveryMethod: 2,
  subTotal: 10,
  subTotalForTips: 10,
  totalPrice: 11.4,
  suggestedTipsPercentage: [15, 20],
  orderCharge: [{ orderChargeType: 'ROUNDUP', orderChargeValue: 0.5 }],
  store,
  menuItems: [{ orderMenuItemId: 1, displayName: 'Club', subTotal: 10 }],
};

/**
 * Puts payment 4 and the priced bag into the store before drawing, so the screen finds a finished
 * order at once. The params go over the defaults of the route only; the store still says 4.
 * Passing an app in lets a test prepare its state, or open the screen a second time on the same
 * store.
 */
function open(params: RouteParams = {}, app = startStore()) {
  // The plain form is for use before the screen exists. The one returned below is wrapped in act,
  // because a mounted screen has to redraw before the test reads it.
  const price = (reply: OrderReply) => app.dispatch(loadReviewOrderSuccessAction(reply, true));
  app.dispatch(setOrderCheckoutUserSelectionAction({ paymentType: 4 }));
  price(bag);
  const { navigation, tell, close } = createTestNavigation({ reviewType: 'CHECKOUT', paymentType: 4, ...params });
  const { unmount } = drawScreen(app, <ReviewOrderScreen navigation={navigation} />);
  // Ends the navigation first and then takes the screen down, as when a page is really left.
  const leave = () => {
    close();
    unmount();
  };
  return { ...app, leave, price: (reply: OrderReply) => act(() => price(reply)), tell };
}

/**
 * Counts from the start of the store, so it also includes what opening the screen sent, and what
 * the test dispatched itself.
 */
const countOf = ({ dispatched }: Pick<ReturnType<typeof open>, 'dispatched'>, type: string) =>
  dispatched.filter(action => action.type === type).length;
const choose = (name: RegExp) => fireEvent.click(screen.getByRole('radio', { name }));
const readSum = () => screen.getByLabelText(/^You pay/).getAttribute('aria-label');

it('keeps tip, donation and drop-off when the order is priced anew, and sends them as they are shown', () => {
  const app = open();
  // $11.40 and the tip of $2.00, before the customer has chosen anything.
  expect(readSum()).toBe('You pay $13.40');
  choose(/^\$1.50/);
  choose(/^Yes, Round Up/);
  press('EDIT delivery instructions');
  choose(/^Leave it at the door/);
  // The new reply carries no tip or donation choice, so what was chosen has to survive from before
  // it.
  app.price({ ...bag, totalPrice: 10.6, totalDiscount: 0.9 });
  expect(readSum()).toBe('You pay $13.00');
  press('Place Order');
  expect(app.dispatched.find(({ type }) => type === 'SUBMIT_ORDER')).toMatchObject({
    roundUpAccepted: true,
    deliveryOptions: { tip: 1.5, deliveryInstructions: 'Leave it at the door', isContactlessDelivery: true },
  });
});

it.each<[string, OrderReply & { isDonating?: boolean }, number | undefined, string | undefined]>([
  ['a delivery of $13.40 from a card with $13.40', {}, 13.4, undefined],
  ['a delivery of $13.40 from a card with $13.39', {}, 13.39, 'Please choose another tip amount or reload'],
  ['a pickup of $11.40 from a card with $11.40', { deliveryMethod: 0 }, 11.4, undefined],
  [
    'a pickup of $11.40 from a card with $11.39',
    { deliveryMethod: 0 },
    11.39,
    'reload your gift card or pay another way.',
  ],
  ['the same rounded up to $11.90', { deliveryMethod: 0, isDonating: true }, 11.4, 'or leave out the donation'],
  ['the same from a card whose balance nobody has told', { deliveryMethod: 0, isDonating: true }, undefined, undefined],
])('pays %s, or says how else', (_, { isDonating, ...more }, balance, reason) => {
  // The gift card has to be in the store before the screen opens, so the store is made here and
  // handed to open.
  const app = startStore();
  const giftCard = [{ giftCardID: 31001, giftCardNumber: '1234', paymentMethodId: 1, balance }];
  app.dispatch(getPaymentMethodSuccessAction(parsePaymentMethodReply({ paymentMethods: { giftCard } }), false));
  const { price } = open({ paymentType: 1, giftCardId: 31001 }, app);
  // Undoes the payment type 4 that open has put into the store.
  act(() => void app.dispatch(setOrderCheckoutUserSelectionAction({ paymentType: 1 })));
  price({ ...bag, ...more });
  if (isDonating) choose(/^Yes, Round Up/);
  press('Place Order');
  // A refusal must send nothing, and an accepted order exactly one action.
  expect(countOf(app, 'SUBMIT_ORDER')).toBe(reason ? 0 : 1);
  if (reason) expect(JSON.stringify(app.getState().modal.modalProps)).toContain(reason);
});

it('lists all that is on an item, also what is called like the whole', () => {
  const [club] = bag.menuItems ?? [];
  open().price({
    ...bag,
    menuItems: [{ ...club, menuItemDetails: [{ displayName: 'Club' }, { displayName: 'Rye' }] }],
  });
  // The detail called Club has the same name as the item itself and must still be listed beside
  // Rye.
  expect(screen.queryByText('Club, Rye')).not.toBeNull();
});

it('still knows tip and drop-off when the customer comes back from choosing another payment', () => {
  const app = open();
  choose(/^\$1.50/);
  press('EDIT delivery instructions');
  choose(/^Leave it at the door/);
  // The screen is really unmounted here, so what the second one shows can only come from the
  // shared store.
  app.leave();
  open({}, app);
  expect(screen.queryByText('Leave it at the door')).not.toBeNull();
  // $11.40 and the chosen $1.50. Had the choice been lost, it would be $13.40 again.
  expect(readSum()).toBe('You pay $12.90');
});

it('sends an order once, however often the button is pressed, and again only after a refusal', () => {
  const app = open();
  press('Place Order');
  press('Place Order');
  // Lets enough time pass that the third press is not just swallowed as a quick repeat: it must be
  // the order under way that stops it.
  act(() => vi.advanceTimersByTime(1200));
  press('Place Order');
  expect(countOf(app, 'SUBMIT_ORDER')).toBe(1);

  const refusal = { error: 'VE317', description: 'Sold out', displayType: 'Custom Dialog' } as const;
  act(() => void app.dispatch(actionedOrderFailureAction(refusal)));
  // Back from the bag: what it costs may have changed.
  act(() => app.tell('didFocus'));
  // Returning after the refusal asks for the price once; the reply on the next line is what allows
  // the second order.
  expect(countOf(app, 'LOAD_REVIEW_ORDER')).toBe(1);
  app.price(bag);
  act(() => vi.advanceTimersByTime(1200));
  press('Place Order');
  expect(countOf(app, 'SUBMIT_ORDER')).toBe(2);
});

// The last column counts all price requests. In the second case it is 1 because the test
// dispatches that one itself; the new default payment must add none.
it.each<[string, (app: ReturnType<typeof open>) => void, number]>([
  ['the order is on its way', () => press('Place Order'), 0],
  ['a promo code is looked up', app => act(() => void app.dispatch(loadReviewOrderAction({ paymentType: 4 }))), 1],
])('asks for no other price while %s, though there is another default payment by then', (_, begin, loads) => {
  const app = open();
  begin(app);
  // A payment method marked as default arrives while the screen is busy, which could otherwise be
  // a reason to price the order again.
  const applePay = { paymentMethodId: 2, defaultFlag: true };
  const methods = parsePaymentMethodReply({ paymentMethods: { applePay } });
  act(() => void app.dispatch(getPaymentMethodSuccessAction(methods, false)));
  expect(countOf(app, 'LOAD_REVIEW_ORDER')).toBe(loads);
});

it('takes no order whose sum nobody knows, and asks for it again', () => {
  // The route asks for payment 1 while open has priced the order with 4, and the screen is
  // expected to ask for a price by itself.
  const app = open({ paymentType: 1 });
  expect(countOf(app, 'LOAD_REVIEW_ORDER')).toBe(1);
  press('Place Order');
  act(
    () => void app.dispatch(loadReviewOrderFailureAction({ error: 'Error-0', description: '', displayType: 'Ignore' })),
  );
  press('Try Again');
  // Two requests, the first and the one from Try Again. The press on Place Order in between has
  // sent nothing and is not made up for later.
  expect([countOf(app, 'LOAD_REVIEW_ORDER'), countOf(app, 'SUBMIT_ORDER')]).toEqual([2, 0]);
});

it('asks for the sum anew when nobody knows whether a promo code was taken off', () => {
  const app = open();
  const lost = { error: 'Error-0', description: '', displayType: 'Ignore' } as const;
  act(() => void app.dispatch(loadReviewOrderFailureAction(lost)));
  // After a lost reply the old sum can't be relied on, so the button to order is gone until a new
  // price has come in.
  expect(screen.queryByRole('button', { name: 'Place Order' })).toBeNull();
  press('Try Again');
  app.price(bag);
  expect(screen.queryByRole('button', { name: 'Place Order' })).not.toBeNull();
});

const REWARD = 'A reward has been applied to this order!';
const DISCOUNT = 'A Discount has been applied to this order!';

// A null applicability counts as a reward that applies. The reward banner takes the place of the
// discount banner, so only one is ever expected, though the order has a discount in both cases.
it.each([
  ['a reward that counts', ['INAPPLICABLE', null], REWARD],
  ['the discount alone where no reward matches', ['INAPPLICABLE'], DISCOUNT],
])('says above the order what takes something off: %s', (_, rewards, banner) => {
  // The position in the list serves as offerId and as part of the title, which lets the last check
  // count the rewards. Those that don't apply are still listed.
  const offers = rewards.map((applicability, offerId) => ({ offerId, title: `Reward ${offerId}`, applicability }));
  open().price({ ...bag, totalDiscount: 1, offers });
  expect([REWARD, DISCOUNT].filter(text => screen.queryByText(text))).toEqual([banner]);
  expect(screen.getAllByText(/^Reward \d/)).toHaveLength(rewards.length);
});

// Both lines carry the same discount. At a subtotal of 8 it is marked once, and at 0 there is no
// mark.
it.each([
  ['marks a line that has a discount', 8, 1],
  ['leaves it to the price to say that a line is free', 0, 0],
])('%s', (_, subTotal, marks) => {
  const [line] = bag.menuItems ?? [];
  open().price({ ...bag, menuItems: [{ ...line, subTotal, menuItemDiscounts: [{ description: 'Deal' }] }] });
  expect(screen.queryAllByText('Discount applied')).toHaveLength(marks);
});

// The expected 12:05 pm is the local time as written in the reply, before its offset of -06:00.
// Without a time the sentence ends early rather than showing a gap.
it.each([
  ['2026-03-10T12:05:00-06:00', 'Order Delivered at 12:05 pm'],
  [undefined, 'Order Delivered'],
])('says when an order was delivered, as far as that is known: %s', (deliveryTime, text) => {
  const app = open({ reviewType: 'RECENT', orderId: 7 });
  const orderData = { ...bag, orderStatus: 'COMPLETED', delivery: { deliveryStatus: 'DELIVERED', deliveryTime } };
  act(() => void app.dispatch(loadCurrentOrderSuccessAction({ orderData })));
  expect(screen.getByText(/^Order Delivered/).textContent).toBe(text);
});

// An eta of 30 is given on purpose: the estimate must stay away because of the status, not for
// want of a number.
it.each(['ORDER_FAILED', 'ABANDONED'])('promises no time for a delivery that is over: %s', deliveryStatus => {
  const app = open({ reviewType: 'RECENT', orderId: 7 });
  const orderData = { ...bag, orderStatus: 'PROCESSED', delivery: { deliveryStatus, eta: 30 } };
  act(() => void app.dispatch(loadCurrentOrderSuccessAction({ orderData })));
  // getByText throws when nothing is found, so this proves that the delivery part is drawn before
  // its missing estimate is checked.
  screen.getByText('Delivery To:');
  expect(screen.queryByText(/^Estimated Delivery Time/)).toBeNull();
});

it.each([
  ['asks by itself for the card of a placed order, which is all there without it', 'RECENT', true],
  ['lets the customer wait for what they can pay with', 'CHECKOUT', false],
])('%s', (_, reviewType, isUnseen) => {
  const loads = open({ reviewType, orderId: 7 }).dispatched.filter(({ type }) => type === 'GET_PAYMENT_METHOD');
  // Comparing the whole list also checks that exactly one request for payment methods was sent.
  expect(loads.map(load => 'isUnseen' in load)).toEqual([isUnseen]);
});

it('tells the lane of an order that is taken back, also while the bag is empty', () => {
  const app = open({ reviewType: 'RECENT', orderId: 7, storeNumber: '01204' });
  // Lane 3 differs from the 2 in the bag, so the expected action can only have taken it from the
  // placed order.
  const placed: OrderReply = { ...bag, orderStatus: 'SUBMITTED', deliveryMethod: 3 };
  act(() => void app.dispatch(loadCurrentOrderSuccessAction({ orderData: placed })));
  press('Edit Order');
  expect(app.getState().modal.modalProps).toMatchObject({
    closeText: 'Continue Editing My Order',
    action: { type: 'SWITCH_ORDER_IN_CART', orderId: 7, storeNumber: '01204', deliveryMethod: 3 },
  });
});

// What decides is the status when the page closes: an order that is INCART by then stays in the
// store as the current one.
it.each([
  ['forgets a placed order when its page closes', 'SUBMITTED', undefined],
  ['leaves it in the bag when it was taken back meanwhile', 'INCART', 7],
])('%s', (_, orderStatus, kept) => {
  const app = open({ reviewType: 'RECENT', orderId: 7 });
  act(() => void app.dispatch(loadCurrentOrderSuccessAction({ orderData: { ...bag, orderStatus } })));
  app.leave();
  expect(app.getState().currentOrder.currentOrder.orderId).toBe(kept);
});

it('asks how an order stands when nobody knows whether it was cancelled', () => {
  const app = open({ reviewType: 'RECENT', orderId: 7 });
  // Opening may already have asked, so the test compares with the count before the lost reply.
  const loads = countOf(app, 'LOAD_CURRENT_ORDER');
  const lost = { error: 'Error-0', description: '', displayType: 'Ignore' } as const;
  act(() => void app.dispatch(actionedOrderFailureAction(lost)));
  expect(countOf(app, 'LOAD_CURRENT_ORDER')).toBe(loads + 1);
});

it('asks how an order stands when the customer comes back to it, or Home hears that it has moved', () => {
  const app = open({ reviewType: 'RECENT', orderId: 7 });
  act(() => app.tell('didFocus'));
  // The first focus belongs to opening the page. Only a focus after a blur counts as coming back,
  // which makes it 2.
  expect(countOf(app, 'LOAD_CURRENT_ORDER')).toBe(1);
  act(() => app.tell('didBlur'));
  act(() => app.tell('didFocus'));
  expect(countOf(app, 'LOAD_CURRENT_ORDER')).toBe(2);
  const hearOf = (...ids: number[]) => {
    const orders = ids.map(orderId => ({ orderId, orderStatus: 'SUBMITTED' }));
    act(() => void app.dispatch(loadCustomerHomeSuccessAction({ orders })));
  };
  // Home tells of order 7 twice with the same status, the second time behind order 8. Both
  // together may bring only one more request, from 2 to 3.
  hearOf(7);
  hearOf(8, 7);
  expect(countOf(app, 'LOAD_CURRENT_ORDER')).toBe(3);
});

// The hours are the time spent away: 8 hours make a checkout price stale, 0.1 hours, or 6 minutes,
// do not. A placed order is asked about even after the short absence.
it.each([
  ['what it costs today of an order that was reviewed last night', 8, {}, 'LOAD_REVIEW_ORDER'],
  ['nothing of one whose customer has only been in a wallet', 0.1, {}, undefined],
  ['how a placed order stands', 0.1, { reviewType: 'RECENT', orderId: 7 }, 'LOAD_CURRENT_ORDER'],
])('asks %s when the customer comes back to the app', (_, hours, params, asked) => {
  const app = open(params);
  // Empties the record in place, so that requests made while opening are not taken for an answer
  // to the return.
  app.dispatched.length = 0;
  act(() => void app.dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND)));
  // Moves the clock without running timers, so the screen can notice the absence only by comparing
  // times.
  vi.setSystemTime(Date.now() + hours * 3_600_000);
  act(() => void app.dispatch(appStateUpdateAction(RuvoAppState.ACTIVE)));
  expect(app.dispatched.map(({ type }) => type).find(type => type.startsWith('LOAD'))).toBe(asked);
});

const refusedCode = { error: 'DIS5001', description: 'Expired', displayType: 'Custom Dialog' } as const;

it('tells of a refused promo code beside its field', () => {
  const app = open();
  act(() => void app.dispatch(loadReviewOrderFailureAction(refusedCode)));
  // Long enough for the sheet to open after its delay; it must then have opened exactly once.
  act(() => vi.advanceTimersByTime(3000));
  expect(countOf(app, 'OPEN_ACTION_SHEET_MODAL')).toBe(1);
});

// The customer presses before the sheet has come up. The refusal is then told in an error modal
// and nothing is sent. That counts as told: the sheet stays away afterwards, and the second press
// sends the order.
it('tells of a refused promo code before the order is placed without it, and then no more', () => {
  const app = open();
  act(() => void app.dispatch(loadReviewOrderFailureAction(refusedCode)));
  press('Place Order');
  expect([app.getState().modal.modalName, countOf(app, 'SUBMIT_ORDER')]).toEqual(['ERROR_MODAL', 0]);
  act(() => vi.advanceTimersByTime(3000));
  press('Place Order');
  expect([countOf(app, 'OPEN_ACTION_SHEET_MODAL'), countOf(app, 'SUBMIT_ORDER')]).toEqual([0, 1]);
});
