import type { JSHandle, Page } from 'playwright-core';
import type { Order } from '../sandbox/world/orders';
import type { Charge } from '../sandbox/world/purses';
import { DeliveryMethods } from '../src/foundation/constants/order';
import { openApp } from './openApp';
import { signIn } from './signIn';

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

/** Puts lunch into the bag, as the menu does. */
const fillBag = (store: JSHandle<Store>, storeNumber: string, deliveryMethod: number, item: string) =>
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
      storeNumber,
      deliveryMethod,
      menuItems: [
        { menuItemUUID: 'club', menuItemQuantity: 1, menuItemDetails: [{ condimentUUID: 'sourdough' }] },
        { menuItemUUID: item, menuItemQuantity: 1 },
      ],
    },
  );

type Start = { storeNumber?: string; isDelivery?: boolean /** Goes with the sandwich. */; item?: string };

/** From wherever the customer is: lunch goes into the bag, and "Check Out" is pressed there. */
export async function startCheckOut(
  page: Page,
  { storeNumber = '01204', isDelivery = false, item = 'trail-mix' }: Start = {},
) {
  const store = await findStore(page);
  const deliveryMethod = isDelivery ? DeliveryMethods.IN_APP_DELIVERY : DeliveryMethods.IN_STORE_PICKUP;
  await fillBag(store, storeNumber, deliveryMethod, item);
  const key = 'OrderStorePickupCheckout';
  const actions = [
    { type: 'CONFIRM_ORDER_SETUP', deliveryMethod, orderSelectedStore: { storeNumber, coords: {}, address: {} } },
    { type: 'LOAD_BAG_DETAILS', includeRecommendations: false },
    isDelivery
      ? { type: 'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT', deliveryMethod }
      : { type: 'NAVIGATE', routeName: key, key },
  ];
  for (const action of actions) await store.evaluate(({ dispatch }, next) => void dispatch(next), action);
}

type Options = Start & NonNullable<Parameters<typeof openApp>[0]>;

export async function checkOut({ storeNumber, isDelivery, item, ...options }: Options = {}) {
  const app = await openApp(options);
  await signIn(app.page);
  await startCheckOut(app.page, { storeNumber, isDelivery, item });
  return app;
}

/** The button of the screen on top: the one beneath may still be seen while it moves. */
export const goOn = (page: Page) => page.getByRole('button', { name: 'Next' }).last().click();

type Choice = { pickup?: string; payment?: string };

/** From "Check Out" to the review, by what the customer chooses on the way. */
export async function reachReview(page: Page, { pickup = 'In-store Pickup', payment }: Choice = {}) {
  await page.getByText(pickup, { exact: true }).click();
  await goOn(page);
  if (pickup === 'In-store Pickup') {
    await page.getByText('Pay In App').click();
    await goOn(page);
  }
  await chooseTimeAndPayment(page, payment);
}

/** As soon as possible, and with the usual card unless another way is named. */
export async function chooseTimeAndPayment(page: Page, payment?: string) {
  await page.getByText('ASAP - Ready by').click();
  if (payment) await page.getByText(payment).last().click();
  await goOn(page);
}

export const placeButton = (page: Page) => page.getByTestId('place_order_bttn').last();

/** In cents, as the page has it beside the button. */
export async function readSum(page: Page) {
  const text = await page.getByLabel(/^You pay \$/).getAttribute('aria-label');
  return Math.round(Number(text?.replace(/[^\d.]/g, '')) * 100);
}

type Books = { placed: Order[]; charges: Charge[] };

/** What the gateway holds: orders that were placed, and money that was taken. */
export const readBooks = async (page: Page): Promise<Books> => (await page.request.get('/sandbox/orders')).json();
