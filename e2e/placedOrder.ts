/*
 * Puts orders on a signed-in customer's account by calling the ordering endpoints directly, then
 * reloads so that the app fetches them. The headers are copied from the app's own request to the
 * customer home endpoint, so the orders go out under the same session. The wait for that request
 * has to start before signing in, or the request could pass unseen.
 */
import type { Page } from 'playwright-core';
import { DeliveryMethods } from '../src/foundation/constants/order';
import { openApp } from './openApp';
import { signIn } from './signIn';

type Wish = {
  deliveryMethod?: number;
  storeNumber?: string;
  /** At the register, in place of the app. */
  isPaidThere?: boolean;
};

const GIFT_CARD = 31001;

/** Orders a snack as the app does, without its screens. */
async function placeOrder(page: Page, headers: Record<string, string>, wish: Wish) {
  const { deliveryMethod = DeliveryMethods.CURBSIDE, storeNumber = '01204', isPaidThere = false } = wish;
  // An answer outside 200 to 299 throws with the reply's text, so a refused order ends the walk
  // here and not later at something absent from Home.
  const post = async (url: string, data: object) => {
    const reply = await page.request.post(url, { headers, data });
    if (!reply.ok()) throw new Error(`No order: ${await reply.text()}`);
    return reply.json();
  };
  const menuItems = [{ menuItemUUID: 'trail-mix', menuItemQuantity: 1 }];
  const { orderId } = await post('/v6/orders/bag', { storeNumber, deliveryMethod, menuItems });
  // An order paid at the register goes out as method 0 and without a card, any other as method 1
  // with the gift card's id.
  await post(`/paymentgateway/pg/v6/orders/${orderId}/submit`, {
    storeNumber,
    deliveryMethod,
    isASAPOrder: true,
    ...(isPaidThere ? { paymentMethodId: 0 } : { paymentMethodId: 1, giftCardId: GIFT_CARD }),
  });
}

/** Home, with orders that were placed a moment ago and move by hand alone. */
export async function openWithOrders(wishes: readonly Wish[] = [{}], options: Parameters<typeof openApp>[0] = {}) {
  const app = await openApp(options);
  const { page, sandbox } = app;
  const asked = page.waitForRequest(request => request.url().includes('/customer/home'));
  await signIn(page);
  const sent = Object.entries(await (await asked).allHeaders());
  // Just the session's own headers are kept. Others, such as the length of the old request's body,
  // wouldn't fit the new ones.
  const headers = Object.fromEntries(sent.filter(([name]) => /^(authorization|vrk-|x-d-)/i.test(name)));
  for (const wish of wishes) {
    await placeOrder(page, headers, wish);
    await sandbox.setOff('orders/life', { step: 'hold' });
  }
  await page.reload();
  return app;
}
