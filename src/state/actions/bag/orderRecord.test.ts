/*
 * Runs replies of the gateway through the order parsers and checks what the app reads from them.
 * The replies are cut down to the fields a case is about, so the tests also pin the defaults for
 * what is absent. Besides orders and their lines they cover the help choices, the recommendations
 * and the offers in the bag.
 */
import { expect, it } from 'vitest';
import { parseInBagOffers } from './inBagOffer';
import { parseRecommendedMenuItems, parseRecommendedMenuItemsResponse } from './orderRecommendations';
import { type OrderReply, parseOrder, parseOrderHelp } from './orderRecord';

// Lists come out empty rather than undefined. The -1 is INVALID_TIP, which is appended even when
// no tips are suggested.
it('takes a reply without a bag for an empty order', () => {
  expect(parseOrder({})).toMatchObject({
    orderId: undefined,
    menuItems: [],
    orderCharge: [],
    suggestedTipsPercentage: [-1],
    totalItemCount: 0,
    donationRoundup: undefined,
    hasMissingIngredients: false,
    requiresUserAction: false,
    hasAgeRestrictedMenuItems: false,
  });
});

// 2 for the first line and a default of 1 for the bagel make 3.
it('counts a line that doesn’t say how often it is there', () =>
  expect(parseOrder({ menuItems: [{ menuItemQuantity: 2 }, { displayName: 'Bagel' }] }).totalItemCount).toBe(3));

/**
 * Serves as an ingredient, as a part of a combo and as a line, since all three are read for
 * isAvailable.
 */
const gone = { isAvailable: false };

// The third row has a missing ingredient too, but the line itself is gone and that settles it. In
// the last row the gateway's false must win over what the lines would give.
it.each<[string, OrderReply, boolean]>([
  ['an ingredient is gone', { menuItems: [{ menuItemDetails: [null, gone] }] }, true],
  ['a part of a combo is gone', { menuItems: [{ comboMenuItems: [gone] }] }, true],
  ['the whole line is gone', { menuItems: [{ ...gone, menuItemDetails: [gone] }] }, false],
  ['the gateway knows better', { hasMissingIngredients: false, menuItems: [{ menuItemDetails: [gone] }] }, false],
])('knows whether ingredients are missing when %s', (_, reply, isMissing) =>
  expect(parseOrder(reply).hasMissingIngredients).toBe(isMissing),
);

// The flag on the line itself is passed over, hence false for the first; the same flag on an
// ingredient or a part counts.
it('asks for a choice where an ingredient or a part needs one, not for the line’s own sake', () => {
  const needy = { requiresUserAction: true };
  const read = (line: object) => parseOrder({ menuItems: [line] }).requiresUserAction;
  expect([needy, { menuItemDetails: [needy] }, { comboMenuItems: [needy] }].map(read)).toEqual([false, true, true]);
});

// Of two round-ups the first, 0.37, becomes the donation, and both leave the charges, so only the
// bag fee remains there.
it('shows the round-up as a donation alone', () => {
  const fee = { orderChargeType: 'BAG_FEE', orderChargeValue: 0.1 };
  const roundups = [0.37, 0.5].map(orderChargeValue => ({ orderChargeType: 'ROUNDUP', orderChargeValue }));
  expect(parseOrder({ orderCharge: [...roundups, fee], suggestedTipsPercentage: [15, 18] })).toMatchObject({
    orderCharge: [fee],
    donationRoundup: { orderChargeValue: 0.37, roundupAutoSelected: false },
    suggestedTipsPercentage: [15, 18, -1],
  });
});

// The empty long name must fall through to the short one, and the null entry must not break the
// reading.
it('reads a line', () => {
  const [line] = parseOrder({
    menuItems: [{ menuItemUUID: 'm1', longDisplayName: '', displayName: 'Bagel', imageName: 'http://p/1.png' }, null],
  }).menuItems;
  // Status 2 is ACTIVE, the default for a line sent without one.
  expect(line).toMatchObject({
    menuItemId: 'm1',
    displayName: 'Bagel',
    imageName: 'https://p/1.png',
    itemStatus: 2,
    isAvailable: true,
    customizableIndicator: 'CUSTOMIZABLE',
    badgesList: [{ type: 'UNSPECIFIED', displayName: '' }],
  });
});

// The same late order with three kinds of reply: reasons to choose from, null, and an empty list.
// Without reasons the support method makes the difference between the partner's page and the app's
// own step.
it.each([
  ['a reason', 'DOORDASH', [{ requestTypeTitle: 'Cold' }], 'OrderHelp', 'OrderHelp-RefundRequestTypes'],
  ['the partner', 'DOORDASH', null, 'DoorDashSupport', 'DoorDashSupport'],
  ['the chain', 'RUVO', [], 'OrderHelpStep2', 'OrderHelpStep2'],
])('leads help with a late order to %s', (_, method, refundRequestTypes, action, key) => {
  const type = { requestTypeTitle: 'My Order Arrived Late', refundRequestTypes };
  const [parsed] = parseOrderHelp({ allowedHelpRequestType: [type] }, method).allowedHelpRequestType;
  expect(parsed).toMatchObject({ action, key });
  // The fallback lets a type without reasons pass; where there are some, each must lead to the
  // product list.
  for (const reason of parsed?.refundRequestTypes ?? []) expect(reason.action).toBe('OrderHelpProductList');
});

// The text ' NULL ', spaces and all, counts as no id, so that entry goes and its r0 with it. Of
// those left m1 has no recommendation id, so the id for both comes from m2.
it('keeps recommendations that can be added', () => {
  const recommendations = [
    { menuItemUUID: ' NULL ', recommendationUUID: 'r0' },
    { menuItemUUID: 'm1', isPackagedItem: true },
    { menuItemUUID: 'm2', recommendationUUID: 'r2' },
    null,
  ];
  // The default keeps the destructuring from throwing on an empty map, so a failure shows up in
  // the comparison below.
  const [[id, items] = []] = parseRecommendedMenuItems({ recommendations });
  expect([id, items?.map(({ menuItemId }) => menuItemId)]).toEqual(['r2', ['m1', 'm2']]);
  // On the way to checkout nothing is offered that has to be put together.
  expect(parseRecommendedMenuItemsResponse({ recommendations })).toMatchObject([{ menuItemId: 'm1' }]);
  // Without recommendations there is no entry at all, not one with an empty list.
  expect(parseRecommendedMenuItems({}).size).toBe(0);
});

// One offer has only a userOfferId, the other only points; the first must be read as a bonus and
// the second as one from the store.
it('tells given rewards from bought ones', () => {
  const offers = parseInBagOffers({ offers: [{ userOfferId: 5 }, { points: 300 }] });
  expect(offers.map(({ isBonusOffer, offerMainType }) => [isBonusOffer, offerMainType])).toEqual([
    [true, 'BONUS_OFFER'],
    [false, 'STORE_OFFER'],
  ]);
});
