import type { JSHandle, Page } from 'playwright-core';
import { DeliveryMethods } from '../src/foundation/constants/order';
import { openApp } from './openApp';
import { signIn } from './signIn';

// The app doesn't ask yet where to bring an order, and the bag lets deliveries go only by day: they start by way of the store.

const { IN_APP_DELIVERY } = DeliveryMethods;
const STORE = '01204';

type Credentials = { tokenType: string; accessToken: string; customerId: string; deviceId: string };
type Store = { getState: () => { session: { credentials: Credentials } }; dispatch: (action: object) => void };
type Fiber = { memoizedProps?: { store?: Store } | null; child?: Fiber | null; sibling?: Fiber | null };

/** The app's own store, from the components that hold it. */
const findStore = (page: Page): Promise<JSHandle<Store>> =>
  page.evaluateHandle(() => {
    const fibers: Fiber[] = [...document.querySelectorAll('*')].flatMap(element => {
      const name = Object.keys(element).find(key => key.startsWith('__reactContainer$'));
      return name ? Reflect.get(element, name) : [];
    });
    for (let fiber = fibers.pop(); fiber; fiber = fibers.pop()) {
      if (fiber.memoizedProps?.store) return fiber.memoizedProps.store;
      for (const next of [fiber.sibling, fiber.child]) if (next) fibers.push(next);
    }
    throw new Error('The app has no store yet');
  });

/** Puts lunch into the bag, as the menu does where it delivers. */
const fillBag = (store: JSHandle<Store>, item: string) =>
  store.evaluate(
    async ({ getState }, body) => {
      const { tokenType, accessToken, customerId, deviceId } = getState().session.credentials;
      const headers = {
        'content-type': 'application/json',
        authorization: `${tokenType} ${accessToken}`,
        'vrk-customerId': customerId,
        'VRK-deviceID': deviceId,
      };
      const reply = await fetch('/v6/orders/bag', { method: 'POST', headers, body: JSON.stringify(body) });
      if (!reply.ok) throw new Error(`The bag stays empty: ${reply.status}`);
    },
    {
      storeNumber: STORE,
      deliveryMethod: IN_APP_DELIVERY,
      menuItems: [
        { menuItemUUID: 'club', menuItemQuantity: 1, menuItemDetails: [{ condimentUUID: 'sourdough' }] },
        { menuItemUUID: item, menuItemQuantity: 1 },
      ],
    },
  );

/** Lunch, and the item beside it, on the way to the customer's door: at the first step of checkout. */
export async function checkOutDelivery(item = 'trail-mix') {
  const app = await openApp();
  await signIn(app.page);
  const store = await findStore(app.page);
  await fillBag(store, item);
  const deliveryMethod = IN_APP_DELIVERY;
  const actions = [
    {
      type: 'CONFIRM_ORDER_SETUP',
      deliveryMethod,
      orderSelectedStore: { storeNumber: STORE, coords: {}, address: {} },
    },
    { type: 'LOAD_BAG_DETAILS', includeRecommendations: false },
    { type: 'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT', deliveryMethod },
  ];
  for (const action of actions) await store.evaluate(({ dispatch }, next) => void dispatch(next), action);
  return app;
}
