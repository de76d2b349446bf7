/*
 * Checks what the bag calls put on the wire. Each call runs through the real request building
 * against a served answer, and the test looks at the first request that went out. Orders to start
 * from are read with parseOrder, so they have the same shape as those the app works with. In the
 * bodies, status 2 stands on lines and ingredients that stay or are added, and 3 on those that
 * leave.
 */
import { firstValueFrom, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { API_HOST_MG } from '#/foundation/config';
import { parseOrder, type SentOrderItem } from '#/state/actions/bag/orderRecord';
import { serve, signIn } from '#/state/store.testing';
import * as bag from './orderBag';

beforeEach(() => void signIn());
afterEach(() => vi.unstubAllGlobals());

/**
 * Subscribes to the call, waits for its first value and gives back the first request. The answer
 * has to name an order, since adding to the bag fails on one without an orderId.
 */
async function send(call: Observable<unknown>) {
  const sent = serve(() => ({ body: { orderId: 7 } }));
  await firstValueFrom(call);
  return sent[0];
}

const place = { orderId: 7, storeNumber: '00571', deliveryMethod: 0 } as const;

/**
 * Passes a raw line through parseOrder, which fills in what the services rely on, such as the
 * lists of ingredients and parts.
 */
const readLine = (line: SentOrderItem) => {
  const [read] = parseOrder({ menuItems: [line] }).menuItems;
  if (!read) throw new Error('No line');
  return read;
};

it('adds an item in the customer’s name', async () => {
  // Has no displayName of its own: the name of the choice must reach the body as displayName.
  const choice = { condimentId: 'c2', parentCondimentId: 'c1', condimentChoiceTypeDisplayName: 'Bacon Extra' };
  // The empty parent of the egg is there to go with the expected ingredient below, which lists no
  // parent.
  const selectedCondiments = [choice, { condimentId: 'c3', displayName: 'Egg', parentCondimentId: '' }];
  const item = { storeNumber: '00571', deliveryMethod: 0, menuItemId: 'm1', selectedCondiments } as const;
  expect(await send(bag.addItemToOrder({ ...item, shouldRequestRecommendations: true }))).toMatchObject({
    method: 'POST',
    url: `${API_HOST_MG}/orders/bag`,
    body: {
      storeNumber: '00571',
      customerId: '100021',
      altCustomerId: '0',
      deliveryMethod: 0,
      sourceType: 1,
      includeRecommendations: true,
      menuItems: [
        {
          menuItemUUID: 'm1',
          menuItemQuantity: 1,
          orderMenuItemStatus: 2,
          menuItemDetails: [
            {
              condimentUUID: 'c2',
              parentCondimentUUID: 'c1',
              displayName: 'Bacon Extra',
              orderMenuItemDetailStatus: 2,
            },
            { condimentUUID: 'c3', displayName: 'Egg', orderMenuItemDetailStatus: 2 },
          ],
        },
      ],
    },
  });
});

/**
 * The key of the map, 'slot', must come out as the comboGroupUUID of the part.
 */
const combo = {
  comboMenuItem: { comboId: 'k1' },
  comboSelection: new Map([['slot', { menuItem: { menuItemId: 'm1' }, selectedCondiments: [] }]]),
};

it('adds a combo with each of its parts as often', async () => {
  // Two combos need two of each part, so the quantity is repeated on the part.
  const part = { menuItemUUID: 'm1', comboGroupUUID: 'slot', menuItemQuantity: 2, recommendationUUID: '' };
  expect(await send(bag.addComboToOrder({ ...combo, quantity: 2 }))).toMatchObject({
    body: {
      includeRecommendations: false,
      menuItems: [{ menuItemUUID: 'k1', isCombo: true, menuItemQuantity: 2, comboMenuItems: [part] }],
    },
  });
});

it('puts an edited combo back as often as it was there', async () => {
  // The quantity of 3 is given only here; the edit itself names none, so both the new combo and
  // its part must take it from the old line.
  const originalItem = readLine({ menuItemUUID: 'k1', comboId: 3, menuItemQuantity: 3, isCombo: true });
  expect(await send(bag.editComboInOrder({ ...place, ...combo, originalItem }))).toMatchObject({
    method: 'PUT',
    body: {
      orderId: 7,
      menuItems: [
        { comboId: 3, orderMenuItemStatus: 3 },
        { menuItemUUID: 'k1', orderMenuItemStatus: 2, menuItemQuantity: 3, comboMenuItems: [{ menuItemQuantity: 3 }] },
      ],
    },
  });
});

/**
 * Belongs to a product group, without which an edit wouldn't replace the line.
 */
const line = readLine({ menuItemUUID: 'm1', orderMenuItemId: 9, productGroupUUID: 'g' });
const egg = { condimentId: 'egg', orderMenuItemDetailId: 4 };

const withoutEgg = { menuItemDetails: [{ condimentUUID: 'egg', orderMenuItemDetailStatus: 3 }] };

it.each([
  ['stays the same', 'm1', [{ orderMenuItemId: 9, orderMenuItemStatus: 2, ...withoutEgg }]],
  [
    'becomes another item',
    'm2',
    [
      { menuItemUUID: 'm2', orderMenuItemStatus: 2, ...withoutEgg },
      { menuItemUUID: 'm1', orderMenuItemId: 9, orderMenuItemStatus: 3 },
    ],
  ],
])('edits a line of a product group that %s', async (_, menuItemId, menuItems) => {
  const edited = { menuItemId, orderMenuItemId: 9, removedCondiments: [egg], originalMenuItemForEdit: line };
  const sent = await send(bag.editItemInOrder({ ...place, ...edited }));
  // toMatchObject lets extra fields pass, so it wouldn't notice an id of 9 on the new line. The
  // count below does.
  expect(sent).toMatchObject({ body: { menuItems } });
  // One line can't both stay and leave.
  expect(JSON.stringify(sent?.body).match(/"orderMenuItemId":9/g)).toHaveLength(1);
});

// Quantity 0 archives the line but is sent as 1. An item that can't be had is archived with its
// quantity of 3 unchanged, and only the last case keeps the line active.
it.each([
  [0, true, 3, 1],
  [3, false, 3, 3],
  [3, true, 2, 3],
])('sends %d of an item (available: %s) with status %d', async (quantity, isAvailable, status, sentQuantity) => {
  const adjusted = { menuItemQuantity: sentQuantity, orderMenuItemStatus: status };
  const item = bag.adjustItemQuantity({ ...place, orderMenuItemId: 9, quantity, isAvailable });
  // In edit mode the parts of a combo are left out, hence the empty list expected below.
  const whole = bag.adjustComboQuantity({ ...place, comboData: line, quantity, isAvailable, isEditMode: true });
  expect(await send(item)).toMatchObject({ body: { menuItems: [{ orderMenuItemId: 9, ...adjusted }] } });
  expect(await send(whole)).toMatchObject({ body: { menuItems: [{ ...adjusted, comboMenuItems: [] }] } });
});

// Covers the three levels at which something can be missing: an ingredient of the combo itself, an
// ingredient of one of its parts, and a whole part.
it('takes out all that is missing, and names each line once', async () => {
  const gone = { condimentUUID: 'egg', isAvailable: false };
  const kept = { condimentUUID: 'ham' };
  // Lines without an isAvailable flag are read as available, which is why 'whole' must not appear
  // in the request.
  const order = parseOrder({
    ...place,
    menuItems: [
      { menuItemUUID: 'whole', menuItemDetails: [kept] },
      {
        menuItemUUID: 'combo',
        menuItemDetails: [gone],
        comboMenuItems: [
          { menuItemUUID: 'part', menuItemDetails: [gone, kept] },
          { menuItemUUID: 'soda', isAvailable: false },
        ],
      },
    ],
  });
  const out = [{ condimentUUID: 'egg', orderMenuItemDetailStatus: 3 }];
  // Arrays must agree in length even with toMatchObject, so this also proves that the ham isn't
  // sent.
  expect(await send(bag.removeMissingIngredients(order))).toMatchObject({
    body: {
      menuItems: [
        {
          menuItemUUID: 'combo',
          orderMenuItemStatus: 2,
          menuItemDetails: out,
          comboMenuItems: [
            { menuItemUUID: 'part', orderMenuItemStatus: 2, menuItemDetails: out },
            { menuItemUUID: 'soda', orderMenuItemStatus: 3 },
          ],
        },
      ],
    },
  });
});

it('asks for the bag and for an order by its id', async () => {
  const request = await send(bag.getBagDetails({ includeRecommendations: true }));
  expect(request?.url).toBe(`${API_HOST_MG}/orders/bag?includeRecommendations=true`);
  expect(request?.headers.get('VRK-deviceID')).toBe('700001');
  // The slash in the id must be escaped, or it would split the path into another segment.
  const order = await send(bag.getOrderDetails({ orderId: '7/8', storeNumber: '1', orderHelpDetails: true }));
  expect(order?.url).toBe(`${API_HOST_MG}/orders/7%2F8`);
  expect(order?.headers.get('VRK-orderHelpDetails')).toBe('true');
});
