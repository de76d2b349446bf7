/*
 * Checks where the details of items, combos and product groups are asked for, and how calories are
 * requested and read. The tests of details look only at the captured request, so an empty body
 * will do as the answer. Those of calories also follow the answer through to a map, a count or an
 * error.
 */
import { firstValueFrom, type Observable } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { API_HOST_BFF, API_HOST_MG } from '#/foundation/config';
import { DeliveryMethods } from '#/foundation/constants';
import { parseOrderItem, type SentOrderItem } from '#/state/actions/bag/orderLine';
import { createSet, sent } from '#/state/actions/items/condiment.testing';
import { createCredentials, serve, signIn } from '#/state/store.testing';
import { getComboDetails, getMenuItemDetails, getProductGroupDetails } from './itemDetails';
import { getMenuItemCaloriesDetails, getMenuItemTotalCaloriesCount } from './nutrition';

const place = { storeNumber: '00571', deliveryMethod: DeliveryMethods.IN_STORE_PICKUP };
/**
 * Without fields there is no edited line at all; with {} there is a plain one with the id 7.
 */
const line = (fields?: SentOrderItem) => fields && parseOrderItem({ orderMenuItemId: 7, ...fields });

beforeEach(() => {
  signIn(createCredentials());
});
// Removes stubbed globals, so that no test answers the requests of the next.
afterEach(() => vi.unstubAllGlobals());

describe('the details', () => {
  // The id and the edited line vary separately, because the choice of address depends on both.
  const item = (orderMenuItemId?: number, edited?: SentOrderItem) =>
    getMenuItemDetails({ ...place, menuItemId: 'club', orderMenuItemId, menuItemForEdit: line(edited) });
  const menuItem = `${API_HOST_BFF}/store/00571/menu/menu-item`;

  // Only item(7, {}) leads to the bag, having an id and a plain line. Without the id, or with a
  // combo as the line, the menu is asked. The rows hold functions, so each request is built after
  // beforeEach has signed in.
  it.each<[string, () => Observable<unknown>, string]>([
    ['an item', () => item(), `${menuItem}/club?deliveryMethod=0`],
    ['an item of an earlier order', () => item(7), `${menuItem}/club?orderMenuItemId=7&deliveryMethod=0`],
    ['a line of the bag', () => item(7, {}), `${API_HOST_MG}/orders/bag/7?menuItemUUID=club`],
    ['another item while a line is edited', () => item(undefined, {}), `${menuItem}/club?deliveryMethod=0`],
    [
      'an item of an edited combo',
      () => item(7, { isCombo: true }),
      `${menuItem}/club?orderMenuItemId=7&deliveryMethod=0`,
    ],
    [
      'the item of an edited group',
      () => item(undefined, { productGroupUUID: 'c' }),
      `${menuItem}/club?deliveryMethod=0`,
    ],
    [
      'a combo',
      () => getComboDetails({ ...place, comboId: 'a/b' }),
      `${API_HOST_BFF}/store/00571/menu/combo/a%2Fb?deliveryMethod=0`,
    ],
    [
      'a product group',
      () => getProductGroupDetails({ ...place, productGroupId: 'coffee' }),
      `${menuItem}/coffee?isFromCombo=false&deliveryMethod=0`,
    ],
  ])('of %s are asked for where they are', async (_, ask, url) => {
    const requests = serve(() => ({ body: {} }));
    await firstValueFrom(ask());
    expect(requests[0]?.url).toBe(url);
    // The same delivery method appears as 0 in the query and as PICKUP in this header.
    expect(requests[0]?.headers.get('fulfillmentType')).toBe('PICKUP');
    // Authorization has to be there exactly when the row's address starts with the gateway's host,
    // which is the case for the line of the bag.
    expect(requests[0]?.headers.has('authorization')).toBe(url.startsWith(API_HOST_MG));
  });
});

describe('the calories', () => {
  const { condiments } = createSet('toppings', [sent('ham'), sent('egg', { isRequired: true }), sent('leaf')]);
  const [ham, egg, leaf] = condiments;
  // The three condiments are listed twice, so that a request without removal of duplicates would
  // carry six.
  const wish = { storeNumber: '00571', menuItemId: 'club', condiments: [...condiments, ...condiments] };
  // Only the ham is chosen; the egg counts as selected because it is required.
  const ask = () => firstValueFrom(getMenuItemCaloriesDetails({ ...wish, selected: condiments.slice(0, 1) }));
  // The null entry and the egg without nutrition are there on purpose: reading the answer has to
  // survive both.
  const reply = (quantity?: number) => ({
    menuItem: {
      menuItemUUID: 'club',
      nutrition: { calories: { quantity } },
      condiments: [{ condimentUUID: 'ham', nutrition: { calories: { quantity: 80 } } }, null, { condimentUUID: 'egg' }],
    },
  });

  it('are asked for each condiment once, with what is chosen and what is always there', async () => {
    // The argument is evaluated first, so serve is in place before ask runs, and the array has its
    // request by the time it is returned.
    const [request] = await (async requests => {
      await ask();
      return requests;
    })(serve(() => ({ body: reply(375) })));
    expect(request?.url).toBe(`${API_HOST_BFF}/store/00571/nutrition`);
    // With place < 2 the ham at 0 and the egg at 1 are selected, and the leaf at 2 is not.
    expect(request?.body).toEqual({
      menuItem: {
        menuItemUUID: 'club',
        condiments: [ham, egg, leaf].map((condiment, place) => ({
          isSelected: place < 2,
          condimentUUID: condiment?.condimentId,
          displayName: condiment?.displayName,
        })),
      },
    });
  });

  it('come by id, unknown ones as -1', async () => {
    serve(() => ({ body: reply(375) }));
    // The null entry leaves no trace, and the leaf, which the answer doesn't mention, gets no -1
    // either.
    expect([...(await ask())]).toEqual([
      ['club', 375],
      ['ham', 80],
      ['egg', -1],
    ]);
  });

  // A negative total, an answer without a body and a server error all end in the same error, so a
  // caller has one case to handle.
  it.each([
    ['an unknown total', { body: reply(-5) }],
    ['nothing', { status: 204 }],
    ['a refusal', { status: 500 }],
  ])('fail with %s', async (_, answer) => {
    serve(() => answer);
    await expect(ask()).rejects.toMatchObject({ error: 'Error-loading-calories-details' });
  });

  // A total of 0 counts as unknown and comes out as undefined; 375 passes unchanged.
  it.each([
    [375, 375],
    [0, undefined],
  ])('of a whole item are %s as %s', async (sentCount, count) => {
    serve(() => ({ body: reply(sentCount) }));
    expect(await firstValueFrom(getMenuItemTotalCaloriesCount(wish))).toBe(count);
  });
});
