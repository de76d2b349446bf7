/*
 * Tests the bag screen from the outside, with a test store, a test navigation and fake timers.
 * comeToBag draws the screen while it is still sliding in, and openBag takes it on to a loaded bag
 * with an empty action log. Server replies are mostly dispatched by hand; only the quantity test
 * runs an epic with answers of its own. The tests then press buttons and read the screen, the
 * modal in the store or the log. Modals aren't operated by their buttons: runDeed calls their
 * callbacks straight from the store.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { Activity } from 'react';
import { Subject } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DelayValue, DeliveryMethods } from '#/foundation/constants';
import { unknownError } from '#/foundation/errors';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import {
  loadBagDetailsAction,
  loadBagDetailsFailureAction,
  loadBagDetailsSuccessAction,
  removeMissingIngredientsFailureAction,
  removeMissingIngredientsSuccessAction,
} from '#/state/actions/bag/orderBag';
import { parseOrderItem } from '#/state/actions/bag/orderLine';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { setMenuItemForEditAction } from '#/state/actions/items/itemDetails';
import { loadMenuSuccessAction } from '#/state/actions/menu/menu';
import { parseMenu } from '#/state/actions/menu/menuRecord';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { createAdjustItemQuantityInOrderEpic } from '#/state/epics/bag/bagEditing';
import { createOpenInMenuEpic } from '#/state/epics/menu/menuOpening';
import type { Epic } from '#/state/epics/runner';
import type { Reply } from '#/state/services/apiClient';
import { startStore } from '#/state/store.testing';
import { OrderBagScreen } from './OrderBag';

/**
 * The line that most bags here are built from. Tests spread it and change a single property, so
 * that this property alone explains the outcome.
 */
const club = {
  orderMenuItemId: 7,
  menuItemUUID: 'club',
  displayName: 'Club',
  menuItemQuantity: 1,
  menuItemDetails: [
    { orderMenuItemDetailId: 1, condimentUUID: 'sourdough', displayName: 'Sourdough' },
    { orderMenuItemDetailId: 2, condimentUUID: 'lettuce', displayName: 'Lettuce' },
  ],
};
/**
 * Nothing in this bag stands in the way of checkout: the tax is known, the item is available and
 * no offer is attached.
 */
const bag = { orderId: 5, orderStatus: 'INCART', storeNumber: '01204', tax: 0.5, totalPrice: 9.5, menuItems: [club] };

// Replaced by a mock so that a test can count the calls of logEvent.
vi.mock('#/platform/phoneAnalytics');
// The bag is asked for only some time after the screen has come into focus, and arrive skips that
// time with the fake clock.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** The bag as it slides in. `arrive` ends that, and the bag is asked for. */
function comeToBag(...epics: Epic[]) {
  const store = startStore(createOpenInMenuEpic(), ...epics);
  const { navigation, tell } = createTestNavigation();
  drawScreen(store, <OrderBagScreen navigation={navigation} />);
  // Two separate acts: the first lets React handle the focus, so that the timer is running before
  // the second moves the clock.
  const arrive = () => {
    act(() => tell('didFocus'));
    act(() => void vi.advanceTimersByTime(DelayValue.FRACTION_SECOND));
  };
  return { store, arrive };
}

function openBag(reply: OrderReply, ...more: AppAction[]) {
  const { store, arrive } = comeToBag();
  arrive();
  // The extra actions go first, so the delivery method, menu or preferences are known when the bag
  // comes in.
  act(() => {
    for (const action of more) store.dispatch(action);
    store.dispatch(loadBagDetailsSuccessAction({ orderData: reply, includeRecommendations: false }));
  });
  // From here on the log holds only what the test itself sets off.
  store.dispatched.length = 0;
  return store;
}

const gone = { ...club, isAvailable: false };
/**
 * The first detail, the sourdough; the cases below spoil it in one way or another.
 */
const [bread] = club.menuItemDetails;

// Each row is a name, a bag and the title of the modal expected on checkout. Undefined means that
// no modal opens and the way leads on.
it.each<[string, OrderReply, unknown]>([
  ['nothing stands in its way', bag, undefined],
  ['there is too much in it', { ...bag, menuItems: [{ ...club, menuItemQuantity: 11 }] }, 'Item Limit Reached'],
  ['an item has gone', { ...bag, menuItems: [gone] }, 'Item(s) Unavailable'],
  [
    'a choice is needed',
    { ...bag, menuItems: [{ ...club, menuItemDetails: [{ ...bread, requiresUserAction: true }] }] },
    'Edit Item',
  ],
  [
    'an ingredient has gone',
    { ...bag, menuItems: [{ ...club, menuItemDetails: [{ ...bread, isAvailable: false }] }] },
    'Continue?',
  ],
  ['nobody knows the tax', { ...bag, tax: null }, 'We’re Sorry…'],
  [
    'a reward fits nothing in it',
    { ...bag, offers: [{ offerId: '1', applicability: 'INAPPLICABLE' }] },
    'REWARD_INAPPLICABLE_MODAL',
  ],
])('goes to checkout or says why not when %s', (_, reply, expected) => {
  const store = openBag(reply);
  press('Check Out');
  const { isActive, modalName, modalProps } = store.getState().modal;
  const title = modalProps && 'title' in modalProps ? modalProps.title : undefined;
  // A modal without a title is told by its name, as the one for the reward that fits nothing.
  expect(isActive ? (title ?? modalName) : undefined).toBe(expected);
  const goesOn = store.dispatched.some(({ type }) => type === 'LOAD_RECOMMENDED_MENU_ITEMS');
  // Checks the other half: recommendations for the next page are asked for exactly when no modal
  // has come up.
  expect(goesOn).toBe(expected === undefined);
});

/**
 * Looks the callback up by name, because not every modal's props have both. If it is missing
 * nothing is called, and the expectation after it fails.
 */
const runDeed = (store: ReturnType<typeof openBag>, name: 'action' | 'dismissAction') => {
  const deed: unknown = Object.entries(store.getState().modal.modalProps ?? {}).find(([key]) => key === name)?.[1];
  if (typeof deed === 'function') act(() => void deed());
};

it('asks once for each thing that the customer goes on with', () => {
  // Two obstacles at once. Agreeing to go on without the tax must lead to the question about the
  // reward and not back to the first; dismissing that one then goes on to checkout.
  const store = openBag({ ...bag, tax: null, offers: [{ offerId: '1', applicability: 'INAPPLICABLE' }] });
  press('Check Out');
  runDeed(store, 'action');
  expect(store.getState().modal.modalName).toBe('REWARD_INAPPLICABLE_MODAL');
  runDeed(store, 'dismissAction');
  expect(store.dispatched.map(({ type }) => type)).toContain('LOAD_RECOMMENDED_MENU_ITEMS');
});

describe('a check-out that waits for the bag to change', () => {
  // Only the flag on the order says that something is lacking; the line itself is the ordinary
  // one.
  const lacking = { ...bag, hasMissingIngredients: true, menuItems: [club] };
  const load = (orderData: OrderReply) => loadBagDetailsSuccessAction({ orderData, includeRecommendations: false });

  it.each([
    ['goes on once the missing ingredients are out', [removeMissingIngredientsSuccessAction({})], true],
    ['stays where they couldn’t be taken out', [removeMissingIngredientsFailureAction(unknownError)], false],
  ])('%s', (_, answer, isLedOn) => {
    const store = openBag(lacking);
    press('Check Out');
    runDeed(store, 'action');
    act(() => {
      // The answer to the removal is followed by a new request for the bag, so the old contents
      // are still in the store at this point.
      for (const action of [...answer, loadBagDetailsAction(true)]) store.dispatch(action);
    });
    const count = () => store.dispatched.filter(({ type }) => type === 'LOAD_RECOMMENDED_MENU_ITEMS').length;
    // The removal alone isn't enough: checkout has to wait for the bag that comes after it.
    expect(count()).toBe(0);
    act(() => void store.dispatch(load(bag)));
    // The same good bag arrives in both cases. After a success it leads on once; after a failure
    // the wish to check out is gone, and a later load must not revive it.
    expect(count()).toBe(isLedOn ? 1 : 0);
  });
});

it('takes a quantity back that is still on its way', () => {
  // Keeps the quantities in the order in which the server is asked for them.
  const asked: unknown[] = [];
  const answers: Subject<Reply<OrderReply>>[] = [];
  const { store, arrive } = comeToBag(
    createAdjustItemQuantityInOrderEpic(({ quantity }) => {
      const answer = new Subject<Reply<OrderReply>>();
      asked.push(quantity);
      answers.push(answer);
      return answer;
    }),
  );
  arrive();
  act(() => void store.dispatch(loadBagDetailsSuccessAction({ orderData: bag, includeRecommendations: false })));
  // The picker is found by the quantity it shows, so pressing it also checks that from is what the
  // customer sees.
  const choose = (from: number, to: number) => {
    press(`QUANTITY: ${from}`);
    fireEvent.click(screen.getByRole('option', { name: String(to) }));
  };
  // Replies to the latest request with a bag that holds the given quantity.
  const answer = (menuItemQuantity: number) =>
    act(() => {
      answers.at(-1)?.next({ ...bag, menuItems: [{ ...club, menuItemQuantity }], httpStatus: 200 });
      answers.at(-1)?.complete();
    });
  choose(1, 3);
  // Taken back before the first change has been answered. The reply with 3 is then out of date,
  // and the picker must stay at 1 when it arrives.
  choose(3, 1);
  answer(3);
  // Both changes must reach the server: leaving out the second because the bag already said 1
  // would leave it with 3.
  expect(asked).toEqual([3, 1]);
  expect(screen.queryByText('QUANTITY: 1')).not.toBeNull();
  answer(1);
  choose(1, 3);
  // A refused change falls back to what the bag last held: the picker shows 1 again and not the 3
  // that was chosen.
  act(() => void answers.at(-1)?.error({ error: 'OE1', displayType: 'Custom Dialog' }));
  expect(screen.queryByText('QUANTITY: 1')).not.toBeNull();
});

it('keeps in mind which line is edited while the network is gone', () => {
  const store = startStore();
  const page = <OrderBagScreen navigation={createTestNavigation().navigation} />;
  const { rerender } = drawScreen(store, <Activity>{page}</Activity>);
  const line = parseOrderItem({ comboId: 7, isCombo: true });
  act(() => void store.dispatch(setMenuItemForEditAction(line)));
  // Hiding an Activity runs the cleanup of its effects while its state is kept, much like leaving
  // the page. That cleanup must not be taken for the end of the editing.
  for (const mode of ['hidden', 'visible'] as const) rerender(<Activity mode={mode}>{page}</Activity>);
  expect(store.getState().item.menuItemForEdit).toBe(line);
});

// The same unknown tax as above, but the order is a delivery. Here the modal's action doesn't go
// on with it: it leads to the checkout for pickup.
it('brings no order whose tax nobody knows, and offers to pick it up', () => {
  const store = openBag({ ...bag, tax: null }, confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY));
  press('Check Out');
  runDeed(store, 'action');
  expect(store.dispatched.at(-1)).toMatchObject({ routeName: 'OrderStorePickupCheckout' });
});

it.each(['true', 'false'])('says how many calories a day are meant when the chain wants it said: %s', isWanted => {
  // Preferences are category and description pairs, and the switch is the text 'true' or 'false',
  // so a mere check for presence would take both as on.
  const wish = (preferenceCategory: string, description: string) => ({ preferenceCategory, description });
  const preferences = [
    wish('nutrition.items.calories.count.enabled', isWanted),
    wish('nutrition.disclaimer', '2,000 calories a day'),
  ];
  openBag(bag, getAppPreferenceSuccessAction({ preferences }));
  const texts = ['Ingredient Information', '2,000 calories a day'].filter(text => screen.queryByText(text));
  // Both texts go together: two of them when the chain wants it, none otherwise, although the
  // disclaimer text itself is there in both cases.
  expect(texts).toHaveLength(isWanted === 'true' ? 2 : 0);
});

it('sells what has an age limit at the door alone', () => {
  // One line with an age limit is enough. No delivery has been chosen here, so the button is off
  // and a text says why.
  const beer = { ...bag, menuItems: [{ ...club, ageRestrictedCategory: 'Alcohol' }] };
  openBag(beer);
  expect(screen.getByRole('button', { name: 'Check Out' }).getAttribute('aria-disabled')).toBe('true');
  expect(screen.queryByText(/only be ordered for delivery/)).not.toBeNull();
});

it('lets a delivery order with an age limit go on', () => {
  const beer = { ...bag, menuItems: [{ ...club, ageRestrictedCategory: 'Alcohol' }] };
  openBag(beer, confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY));
  expect(screen.getByRole('button', { name: 'Check Out' }).getAttribute('aria-disabled')).not.toBe('true');
});

it('brings an order for nothing when nobody names a fee', () => {
  // The title of the fee is given but no amount, and that has to read as free instead of leaving
  // the row out.
  openBag({ ...bag, deliveryMethod: DeliveryMethods.IN_APP_DELIVERY, ruvoDeliveryFeeTitle: 'Our Delivery' });
  expect(screen.queryByLabelText('Our Delivery: FREE!')).not.toBeNull();
});

// The bag is kept by store 01204. The first row shows that 1204 counts as the same store, and that
// curbside and in-store pickup don't make each other out of date; a change from delivery or to
// another store does.
it.each([
  ['the bag of this order', DeliveryMethods.IN_STORE_PICKUP, '1204', true],
  ['a delivery that is to be picked up now', DeliveryMethods.IN_APP_DELIVERY, '1204', false],
  ['the bag of another store', DeliveryMethods.IN_STORE_PICKUP, '342', false],
])('shows what it knows at once, unless it is out of date: %s', (_, deliveryMethod, storeNumber, isShown) => {
  const { store, arrive } = comeToBag();
  const orderData = { ...bag, deliveryMethod };
  // The bag is in the store before the screen arrives, and no reply follows. What shows afterwards
  // can only be what was known already.
  act(() => {
    store.dispatch(confirmOrderSetupAction(DeliveryMethods.CURBSIDE, { storeNumber, coords: null, address: null }));
    store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  });
  arrive();
  expect(screen.queryByText('Club') !== null).toBe(isShown);
});

it('checks out what the bag holds now, not what it held before', () => {
  const { store, arrive } = comeToBag();
  const hold = (line: object) =>
    act(() => {
      const orderData = { ...bag, menuItems: [line] };
      store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
    });
  hold(club);
  // Pressed while the page is still sliding in, when the bag on the screen is the one from before.
  press('Check Out');
  arrive();
  press('Check Out');
  // Asked for again but not loaded yet: the press may not be judged by the old bag, so no modal
  // opens.
  expect(store.getState().modal.isActive).toBe(false);
  // The new bag lacks the item. Only now is the press answered, and by what this bag holds.
  hold(gone);
  expect(store.getState().modal.modalProps).toMatchObject({ title: 'Item(s) Unavailable' });
});

// Once with an empty bag and once with a full one: after a failed load neither the empty text nor
// the checkout button may stay, as both would claim to know the contents.
it.each([
  ['empty', [], 'Your bag is empty!'],
  ['as it was', [club], 'Check Out'],
])('never calls a bag %s that didn’t load', (_, menuItems, text) => {
  const store = openBag({ ...bag, menuItems });
  expect(screen.queryByText(text)).not.toBeNull();
  act(() => void store.dispatch(loadBagDetailsFailureAction(unknownError)));
  expect(screen.queryByText(text)).toBeNull();
  press('Try Again');
  expect(store.dispatched.some(({ type }) => type === 'LOAD_BAG_DETAILS')).toBe(true);
});

it('shows that the bag is empty also when Home still counts something in it', () => {
  // The count from Home says 1 and the loaded bag has no lines; the loaded bag wins.
  openBag({ menuItems: [] }, loadCustomerHomeSuccessAction({ itemsInCart: 1 }));
  expect(screen.queryByText('Your bag is empty!')).not.toBeNull();
});

it('offers no more of a line than the bag has room for, also when the item lies in it twice', () => {
  // The same item as the club but a line of its own, with another orderMenuItemId.
  const others = { ...club, orderMenuItemId: 8, menuItemQuantity: 7 };
  openBag({ ...bag, menuItems: [others, club] });
  press('QUANTITY: 1');
  // Seven of the other line leave three of the ten that fit, and the one already in this line is
  // part of those three. Adding both lines up as one item would give a wrong end.
  expect(screen.getAllByRole('option').map(({ textContent }) => textContent)).toEqual(['1', '2', '3']);
});

it('takes something out of a bag that is exactly full', () => {
  const others = { ...club, orderMenuItemId: 8, menuItemQuantity: 7 };
  // Seven and three make ten, so there is no room left. The picker must still offer the numbers
  // below the present one.
  const store = openBag({ ...bag, menuItems: [others, { ...club, menuItemQuantity: 3 }] });
  press('QUANTITY: 3');
  fireEvent.click(screen.getByRole('option', { name: '2' }));
  // The id shows that the change goes to the line that was pressed and not to its twin.
  expect(store.dispatched.at(-1)).toMatchObject({
    type: 'ADJUST_ITEM_QUANTITY_IN_ORDER',
    orderMenuItemId: 7,
    quantity: 2,
  });
});

it('doesn’t call a bag empty that is still to be asked for', () => {
  // No bag is dispatched in this test. An empty list in the store means not known yet, both before
  // the request and while it is under way.
  const { arrive } = comeToBag();
  expect(screen.queryByText('Your bag is empty!')).toBeNull();
  arrive();
  expect(screen.queryByText('Your bag is empty!')).toBeNull();
});

it('keeps room for what is recommended until the bag tells that there is nothing', () => {
  // This bag was loaded without recommendations, so it says nothing about whether there are any,
  // and the room stays.
  const store = openBag(bag);
  expect(screen.queryByTestId('recommended_room')).not.toBeNull();
  act(() => void store.dispatch(loadBagDetailsSuccessAction({ orderData: bag, includeRecommendations: true })));
  expect(screen.queryByTestId('recommended_room')).toBeNull();
  act(() => void store.dispatch(loadBagDetailsAction(true)));
  // Once it is known that there are none, a reload must not open the room again, or the page would
  // jump each time.
  expect(screen.queryByTestId('recommended_room')).toBeNull();
});

it('tells once what a recommendation was made for, also of the first bag', () => {
  const { store, arrive } = comeToBag();
  arrive();
  const recommendations = [{ recommendationUUID: 'r1', menuItemUUID: 'chips', displayName: 'Chips' }];
  const load = () =>
    act(() => {
      const orderData = { ...bag, recommendations };
      store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: true }));
    });
  load();
  // The second load brings the same recommendation again and must not be counted as another view.
  load();
  const views = vi.mocked(logEvent).mock.calls.filter(([name]) => name === 'view_cart');
  expect(views).toHaveLength(1);
  // The event names the item in the bag as well, so it mustn't be sent before the lines are known.
  expect(JSON.stringify(views)).toContain('Club');
});

it.each([
  ['for everybody', 'Snacks', { type: 'ADD_ITEM_TO_ORDER', storeNumber: '01204' }],
  ['for adults', 'Alcohol', { type: 'NAVIGATE', key: 'AuthorizedAgeVerificationScreen' }],
])('answers a tap on what it recommends %s, also when the summary of the order didn’t load', (_, category, answer) => {
  // The same record serves as recommendation and as menu item, so it is found in the menu and its
  // category decides: Snacks go into the bag, Alcohol leads to the age check.
  const recommendations = [{ menuItemUUID: 'chips', displayName: 'Chips', isPackagedItem: true }];
  const categories = [{ displayName: category, menuItems: recommendations }];
  const place = { storeNumber: '01204', coords: null, address: null };
  const store = openBag(
    bag,
    confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY, place),
    loadMenuSuccessAction(parseMenu({ storeNumber: '01204', jsonMenu: { categories } })),
  );
  act(() => {
    store.dispatch(
      loadBagDetailsSuccessAction({ orderData: { ...bag, recommendations }, includeRecommendations: true }),
    );
  });
  press('Add Chips to bag');
  // The store number in the first answer comes from the order setup and the bag, as no summary is
  // ever loaded here.
  expect(store.dispatched.at(-1)).toMatchObject(answer);
});

it('recommends without the star that only the menu explains', () => {
  const recommendations = [{ menuItemUUID: 'blt', displayName: 'BLT', hasAllergenDisclaimer: true }];
  const store = openBag(bag);
  const orderData = { ...bag, recommendations };
  act(() => void store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: true })));
  // The name is matched in full and getByRole throws when nothing fits, so a star behind BLT would
  // fail the test without any expect.
  screen.getByRole('button', { name: 'BLT' });
});

it('goes by what the bag holds, not by the count of the home page', () => {
  const chosen = confirmOrderSetupAction(DeliveryMethods.IN_STORE_PICKUP, {
    storeNumber: '01204',
    coords: null,
    address: null,
  });
  // Ten in the bag is the limit, and Home has reported no count at all. Relying on Home would let
  // the customer go on to the menu.
  const store = openBag({ ...bag, menuItems: [{ ...club, menuItemQuantity: 10 }] }, chosen);
  press('Order More');
  expect(store.getState().modal.modalProps).toMatchObject({ title: 'Item Limit Reached' });
});

it('keeps a delivery of what isn’t made now from checkout, also after a failure', () => {
  // Moves the fake clock to three in the afternoon, well past the end of breakfast at 10:30.
  vi.setSystemTime(new Date(2026, 0, 5, 15));
  const breakfast = { ...club, badge: { daypartStarttime: '6:00 AM', daypartEndtime: '10:30 AM' } };
  const delivery = confirmOrderSetupAction(DeliveryMethods.IN_APP_DELIVERY);
  const store = openBag({ ...bag, menuItems: [breakfast] }, delivery);
  const isOff = () => screen.getByRole('button', { name: 'Check Out' }).getAttribute('aria-disabled');
  expect(isOff()).toBe('true');
  act(() => void store.dispatch(loadBagDetailsFailureAction(unknownError)));
  // A failed load must not switch the button on again: the daypart still rules out the delivery.
  expect(isOff()).toBe('true');
});
