/*
 * Follows a bag from the first item to payment and back through the HTTP routes, with a new
 * sandbox and sign-in for each test so that no bag, balance or used promo code carries over. The
 * tests compare what different routes say of the same order, and check that a refused or undone
 * order leaves bag, money, codes and points as they were. Trouble is brought about through the
 * sandbox's own routes, mostly after the review, so that submitting is what meets it. The clock is
 * the real one here, so expectations must hold at any hour.
 */
import type { FastifyInstance } from 'fastify';
import { beforeEach, expect, it } from 'vitest';
import { createSandbox } from '../../server';
import { signIn } from '../../signIn.testing';
import { findItem } from '../../world/kitchen';

let app: FastifyInstance;
let ann: Record<string, string>;
beforeEach(async () => {
  app = await createSandbox();
  ann = await signIn(app);
});

const send = async (method: 'GET' | 'POST' | 'PUT' | 'DELETE', url: string, payload?: object) => {
  const reply = await app.inject({ method, url, payload, headers: ann });
  // The body is spread last, so a status of its own replaces the HTTP code: a submitted order
  // gives 'submitted', while replies without one give a number such as 409.
  return { status: reply.statusCode, ...(reply.body && reply.json()) };
};

const STORE = '01204';
/**
 * Sends a single line. Calling it again adds to the same bag, where equal lines may be joined.
 */
const add = (line: object, deliveryMethod = 0) =>
  send('POST', '/v6/orders/bag', { storeNumber: STORE, deliveryMethod, menuItems: [line] });
const change = (orderId: number, ...menuItems: object[]) => send('PUT', '/v6/orders/bag', { orderId, menuItems });
const club = {
  menuItemUUID: 'club',
  menuItemQuantity: 2,
  menuItemDetails: [{ condimentUUID: 'sourdough' }, { condimentUUID: 'extra-bacon' }],
};
/**
 * Names just the sandwich, which is enough for the sandbox: a combo is kept with the parts that
 * were sent.
 */
const trio = {
  menuItemUUID: 'lunch-trio',
  isCombo: true,
  comboMenuItems: [{ menuItemUUID: 'club', comboGroupUUID: 'lunch-trio-sandwich' }],
};

/**
 * The extra fields come last, so a test can replace the delivery method or the payment.
 */
const submit = (orderId: number, more: object = {}) =>
  send('POST', `/paymentgateway/pg/v6/orders/${orderId}/submit`, {
    storeNumber: STORE,
    deliveryMethod: 0,
    paymentMethodId: 1,
    giftCardId: 31001,
    ...more,
  });
const readBalance = async () => (await send('GET', '/v6/application/customer/home')).giftCards[0].balance;

it('agrees everywhere on what is in the bag, and on what it costs', async () => {
  const { orderId } = await add(club);
  const bag = await send('GET', '/v6/orders/bag?includeRecommendations=true');
  const summary = await send('GET', '/v6/orders/summary');
  const home = await send('GET', '/v6/application/customer/home');
  const review = await send('POST', '/v6/orders/review', { orderId, promoCodes: [] });
  // Two is the quantity of the one line: the counts are of pieces, not of lines.
  expect([bag.orderId, summary.cartOrderId, summary.itemsInCart, home.itemsInCart]).toEqual([orderId, orderId, 2, 2]);
  expect([summary.selectedStore.storeNumber, home.selectedStore.storeNumber]).toEqual([STORE, STORE]);
  expect(bag.menuItems[0].subTotal).toBe(bag.menuItems[0].menuItemPrice * 2);
  // Holds because nothing changes between bag and review and no promo code is sent.
  expect(review.totalPrice).toBe(bag.totalPrice);
  expect(bag.totalPrice).toBeCloseTo(bag.subTotal + bag.tax, 2);
  expect(bag.recommendations.length).toBeGreaterThan(2);
});

it('says of a line in which hours it is made', async () => {
  const { menuItems } = await add({ menuItemUUID: 'depot-cheesesteak', menuItemQuantity: 1 });
  expect(menuItems[0].badge).toMatchObject({ daypartStarttime: '10:30 AM', daypartEndtime: '11:00 PM' });
});

it('makes one line of the same, as long as one may hold it', async () => {
  const plain = { menuItemUUID: 'club', menuItemQuantity: 2, menuItemDetails: [{ condimentUUID: 'sourdough' }] };
  for (const line of [club, plain, club, { ...club, menuItemQuantity: 6 }]) await add(line);
  const { menuItems } = await send('GET', '/v6/orders/bag');
  const quantities = menuItems.map(({ menuItemQuantity }: { menuItemQuantity: number }) => menuItemQuantity);
  // The third line joins the first, which makes 4. The last one would bring that to 10, more than
  // the 9 that a line may hold, so its 6 stay apart. The plain one lacks the bacon and matches
  // none.
  expect(quantities).toEqual([4, 2, 6]);
});

it('changes a line, replaces it by another size, and takes it out', async () => {
  const { orderId, menuItems } = await add(club);
  const [{ orderMenuItemId, menuItemDetails }] = menuItems;
  const bacon = menuItemDetails.find((detail: { condimentUUID: string }) => detail.condimentUUID === 'extra-bacon');
  const line = { menuItemUUID: 'club', orderMenuItemId, menuItemQuantity: 1 };
  // Ingredients can be named in two ways: the new ones by condiment, the bacon to be removed by
  // the id of its detail. The sourdough isn't mentioned and therefore stays.
  const changed = await change(orderId, {
    ...line,
    menuItemDetails: [
      { condimentUUID: 'avocado' },
      { condimentUUID: 'lettuce' },
      { orderMenuItemDetailId: bacon.orderMenuItemDetailId, orderMenuItemDetailStatus: 3 },
    ],
  });
  const namesOf = (reply: { menuItems: { menuItemDetails: { condimentUUID: string }[] }[] }) =>
    reply.menuItems[0]?.menuItemDetails.map(detail => detail.condimentUUID);
  // The avocado was sent before the lettuce but comes after it, as ingredients are sorted by the
  // item's menu. The first entry is the item's own core and not a choice.
  expect(namesOf(changed)).toEqual(['club-itself', 'sourdough', 'lettuce', 'avocado']);

  const { menuItems: left } = await change(orderId, { ...line, orderMenuItemStatus: 3 });
  expect(left).toEqual([]);
  // Without its last line the bag is no order any more, so there is no id to report.
  expect((await send('GET', '/v6/orders/bag')).orderId).toBeUndefined();
});

it('keeps a combo line of its own until it is replaced', async () => {
  const { orderId, menuItems } = await add(trio);
  const { comboId } = menuItems[0];
  // The archived line and its successor travel together. The second has no comboId, which marks it
  // as new, so it is added as a line with an id of its own.
  const edited = await change(
    orderId,
    { menuItemUUID: 'lunch-trio', comboId, isCombo: true, orderMenuItemStatus: 3 },
    { ...trio, menuItemQuantity: 3 },
  );
  expect(edited.menuItems).toMatchObject([{ menuItemUUID: 'lunch-trio', menuItemQuantity: 3 }]);
  expect(edited.menuItems[0].comboId).not.toBe(comboId);
});

it('says of a combo what its parts would cost, as the app has added them up', async () => {
  const parts = ['club', 'sea-salt-kettle-chips', 'medium-corner-cola'];
  const comboMenuItems = parts.map(menuItemUUID => ({ menuItemUUID }));
  const { menuItems } = await add({ ...trio, comboMenuItems, menuItemQuantity: 2 });
  const { subTotal, totalMenuItemDiscount } = menuItems[0];
  const prices = parts.map(id => findItem(id)?.price ?? 0);
  expect(totalMenuItemDiscount).toBeGreaterThan(0);
  // The subtotal is at the combo price and the discount is what was saved on both pieces, so
  // together they make twice the price of the three parts bought singly.
  expect(subTotal + totalMenuItemDiscount).toBeCloseTo(2 * prices.reduce((sum, price) => sum + price), 2);
});

it('leaves the bag as it was when it refuses half of a change', async () => {
  const { orderId, menuItems } = await add(trio);
  const before = await send('GET', '/v6/orders/bag');
  const taken = { menuItemUUID: 'lunch-trio', comboId: menuItems[0].comboId, isCombo: true, orderMenuItemStatus: 3 };
  const unknown = { menuItemUUID: 'no-such-thing', isCombo: true };
  // The first half alone would be accepted, and it is handled before the unknown combo throws. The
  // change must therefore not reach the bag piece by piece.
  expect((await change(orderId, taken, unknown)).status).toBe(409);
  // Names another store and a good line as well, so the comparison below also shows that neither
  // of them got into the bag.
  const refused = await send('POST', '/v6/orders/bag', { storeNumber: '00342', menuItems: [club, unknown] });
  expect(refused.status).toBe(409);
  expect(await send('GET', '/v6/orders/bag')).toEqual(before);
});

it('charges an order once, however often it is sent, and gives the money back', async () => {
  const before = await readBalance();
  const { orderId } = await add({ ...club, menuItemQuantity: 1 });
  const { totalPrice } = await send('POST', '/v6/orders/review', { orderId, promoCodes: [] });
  // Sent twice, as an app would that never heard the first answer. Both replies give the same
  // price, while the balance below falls by it once.
  const replies = [await submit(orderId), await submit(orderId)];
  expect(replies.map(({ status, totalPrice: paid }) => [status, paid])).toEqual([
    ['submitted', totalPrice],
    ['submitted', totalPrice],
  ]);
  expect(await readBalance()).toBeCloseTo(before - totalPrice, 2);
  // A submitted order has left the bag, which now counts as empty.
  expect((await send('GET', '/v6/orders/summary')).itemsInCart).toBe(0);

  await send('PUT', `/v6/orders/${orderId}/switchtoincart`);
  expect(await readBalance()).toBeCloseTo(before, 2);
  // The same order returns, not a copy of it: its id is unchanged.
  expect((await send('GET', '/v6/orders/bag')).orderId).toBe(orderId);
});

it('keeps what is in the bag when an order is taken back into it', async () => {
  const { orderId } = await add(club);
  await send('POST', '/v6/orders/review', { orderId, promoCodes: [] });
  await submit(orderId);
  // The first order has been submitted, so this opens a new bag. Taking the first one back has to
  // bring both together, and club and combo can't join, which makes two lines.
  await add(trio);
  await send('PUT', `/v6/orders/${orderId}/switchtoincart`);
  expect((await send('GET', '/v6/orders/bag')).menuItems).toHaveLength(2);
});

it.each([
  ['a store that has closed', 'orders', { trouble: 'closed' }, 'OE021'],
  ['a price that has changed', 'orders', { trouble: 'cityFee' }, 'VE317'],
  ['an item that has sold out', 'bag', { mishap: 'lineGone' }, 'VE317'],
])('refuses an order at %s, and takes nothing', async (_, path, trouble, error) => {
  const before = await readBalance();
  const { orderId } = await add({ ...club, menuItemQuantity: 1 });
  await send('POST', '/v6/orders/review', { orderId, promoCodes: [] });
  // Comes after the review, so the customer has seen a bag without the trouble. The path differs
  // because some of it belongs to orders and some to the bag.
  await send('POST', `/sandbox/${path}`, trouble);
  expect(await submit(orderId)).toMatchObject({ status: 409, error });
  // Compared exactly and not roughly, since no charge may have been made at all, not even one that
  // was returned with a rounding error.
  expect(await readBalance()).toBe(before);
  expect((await send('GET', '/v6/orders/bag')).orderId).toBe(orderId);
});

// The first code is written small on purpose and still counts. An undefined error stands for a
// code that is taken.
it.each([
  ['lunch10', undefined],
  ['SUMMER25', 'DIS5001'],
  ['FREEFOOD', 'DIS4040'],
])('answers the promo code "%s" with %s', async (code, error) => {
  const { orderId, subTotal } = await add(club);
  const review = await send('POST', '/v6/orders/review', { orderId, promoCodes: [code] });
  expect(review.error).toBe(error);
  // Ten percent of the subtotal, before tax.
  if (!error) expect(review.totalDiscount).toBeCloseTo(subTotal / 10, 2);
});

it.each([
  ['cancelled', 'DELETE', ''],
  ['taken back', 'PUT', '/switchtoincart'],
] as const)('gives the promo code of an order that was %s back', async (_, method, path) => {
  const code = { promoCodes: ['LUNCH10'] };
  const { orderId } = await add(club);
  await send('POST', '/v6/orders/review', { orderId, ...code });
  // Submitting uses up the code. The review before it merely tries it out.
  await submit(orderId);
  await send(method, `/v6/orders/${orderId}${path}`);
  // After a cancellation this starts a new bag; after taking the order back it adds to the one
  // that has returned. The code has to work in both.
  const next = await add(club);
  expect((await send('POST', '/v6/orders/review', { orderId: next.orderId, ...code })).status).toBe(200);
});

it('has times to pick up within the hours of the method, or none', async () => {
  // Gives the raw reply, because the second answer is a 204 without a body to parse.
  const ask = () =>
    app.inject({ url: `/v6/location/${STORE}/ordering/schedule`, headers: { ...ann, 'VRK-deliveryMethod': '1' } });
  const { intervals } = (await ask()).json();
  // The last interval is tomorrow's, a full day of times. Today's would depend on the hour at
  // which the test runs.
  const { date, times } = intervals.at(-1);
  expect([date, times[0].time, times.at(-1).time]).toEqual(['Tomorrow', '7:00 am', '9:00 pm']);
  await send('POST', '/sandbox/orders', { trouble: 'noTimes' });
  expect((await ask()).statusCode).toBe(204);
});

it('says which part of a combo has run out, and sells none with it', async () => {
  const { orderId } = await add(trio);
  await send('POST', '/v6/orders/review', { orderId, promoCodes: [] });
  await send('POST', '/sandbox/kitchen', { soldOut: ['club'] });
  const { menuItems } = await send('GET', '/v6/orders/bag');
  // The combo itself still counts as available, and its part says what has run out and that the
  // customer has to act.
  expect(menuItems[0]).toMatchObject({
    isAvailable: true,
    comboMenuItems: [{ isAvailable: false, requiresUserAction: true }],
  });
  expect(await submit(orderId)).toMatchObject({ status: 409, error: 'VE317' });
  // Adding and submitting refuse with different codes: here the item can't be had, above the bag
  // is no longer what was reviewed.
  expect(await add(trio)).toMatchObject({ status: 409, error: 'OAE004' });
});

it.each([
  ['deny', 0],
  ['cancel', 0],
  ['noDriver', 2],
])(
  'gives the promo code and the points back when the store says "%s", and still shows the reward',
  async (step, method) => {
    await send('POST', '/v6/customerAccount/loyalty/offer/select', { offerId: '5201' });
    const coffee = { menuItemUUID: 'medium-house-blend-coffee', menuItemQuantity: 3 };
    const { orderId } = await add(coffee, method);
    await send('POST', '/v6/orders/review', { orderId, promoCodes: ['LUNCH10'] });
    const { totalPrice } = await submit(orderId, { deliveryMethod: method });
    // A missing driver is refused while the order is still SUBMITTED, so the store has to accept
    // it first. The other two steps work at once.
    if (step === 'noDriver') await send('POST', '/sandbox/orders/life', { step: 'accept' });
    await send('POST', '/sandbox/orders/life', { step });
    // Giving back changes what the customer has, not the record: the order keeps its discounted
    // price and its reward.
    expect(await send('GET', `/v6/orders/${orderId}`)).toMatchObject({ totalPrice, offers: [{ offerId: '5201' }] });
    // Whoever cancels it once more gets nothing twice.
    await send('DELETE', `/v6/orders/${orderId}`);
    // Read after the second cancellation, so points returned twice would show as more than 1200.
    expect((await send('GET', '/v6/customer/rewards')).availablePoints).toBe(1200);

    // A new bag with the same code: the review would refuse it if the code still counted as used.
    const { orderId: next } = await add(club);
    expect(await send('POST', '/v6/orders/review', { orderId: next, promoCodes: ['LUNCH10'] })).toMatchObject({
      status: 200,
    });
  },
);
