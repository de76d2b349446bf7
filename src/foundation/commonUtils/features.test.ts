/*
 * Exercises the helpers that `commonUtils` exports together: orders, payment labels, stores, age
 * verification, deep links and mail apps. Most cases pass plain objects or numbers and compare the
 * result. Only the mail apps ask the phone, so `canOpenLink` is mocked and each of those tests
 * queues its answers.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { canOpenLink } from '#/platform/links';
import {
  checkPaymentMethod,
  findGorvaneStoreWithin3Miles,
  GORVANE_DESC,
  getAvailableEmailApps,
  getCombineOrder,
  getDeliveryTypeImage,
  getMaxItemsForPicker,
  getPaymentMethodText,
  getPaymentType,
  getPickupTypeStoreMessage,
  getStoreAddress,
  hasAvailableEmailApps,
  isDriveThruStore,
  isOrderCompleted,
  parseDeeplinkPath,
  resetTabBarAndNavigateToTabScreen,
  shouldShowVerifyAgeLink,
  showPaidInAppImage,
  verifyAgeHeaderText,
} from '.';

vi.mock('#/platform/links', () => ({ canOpenLink: vi.fn() }));

describe('orders', () => {
  it('lists the completed by number, then the pending as they come', () => {
    // Only the fields that sorting and filtering need are given.
    const order = (orderId: number | undefined, deliveryMethod: number) => ({ orderId, deliveryMethod });
    const catering = order(9, 5);
    const pending = [order(1, 0), order(7, 5)];
    const completed = [order(2, 0), catering, order(undefined, 4), order(5, 2), order(3, 1)];
    // Completed orders run from the highest number down, with the unnumbered one last. The
    // catering order 9 is dropped from them, while the pending order 7 with the same delivery
    // method stays.
    expect(getCombineOrder(pending, completed).map(({ orderId }) => orderId)).toEqual([5, 3, 2, undefined, 1, 7]);
    expect(getCombineOrder(pending, undefined)).toEqual(pending);
    expect(getCombineOrder(undefined, [])).toEqual([]);
  });

  // The quantity already on the edited line counts as room. With 8 of 10 in the bag and 3 of them
  // on this line, 10 - 8 + 3 leaves 5; with 13 in the bag nothing is left. An item limit of 2 caps
  // the 9 that the bag would allow.
  it.each([
    ['room in the bag', 8, 10, 9, 5],
    ['the item’s own limit', 4, 10, 2, 2],
    ['a full bag', 13, 10, 9, 0],
    ['no limits', 3, undefined, 0, 1],
  ])('offers quantities by %s', (_, itemsInBag, orderLimit, itemLimit, largest) => {
    const order = {
      menuItems: [
        { menuItemId: 1, menuItemQuantity: 1 },
        { menuItemId: 2, menuItemQuantity: 3 },
      ],
    };
    expect(getMaxItemsForPicker(order, itemsInBag, orderLimit, itemLimit, { menuItemId: 2 })).toBe(largest);
  });

  it('knows a completed order by the field alone', () => {
    // Even false marks the order as completed, because it is the presence of the field that
    // counts.
    expect(isOrderCompleted({ isCompletedOrder: false })).toBe(true);
    expect(isOrderCompleted({ orderId: 1 })).toBe(false);
  });

  it('heads a pickup by its type', () => {
    expect(getPickupTypeStoreMessage(4)).toBe('Walk-up Window - Picking Up At:');
    expect(getPickupTypeStoreMessage(2)).toBe('Picking Up At:');
    expect(getDeliveryTypeImage(4)).toMatch('WalkUpWindow');
    expect(getDeliveryTypeImage(2)).toMatch('inStorePickupNoColor');
  });
});

describe('payment labels', () => {
  // For a gift card, type 1, the label depends on the delivery method as well: only method 1 names
  // the card. A phone wallet keeps its own label even with method 0.
  it.each([
    ['a gift card in the store', 0, 1, 'in store'],
    ['a gift card at the curb', 1, 1, 'gift card'],
    ['a gift card at delivery', 2, 1, 'in store'],
    ['a phone wallet', 0, 2, 'apple pay'],
    ['a card in the app', 1, 4, 'credit card'],
    ['nothing known', 1, -1, 'in store'],
  ])('name %s', (_, deliveryMethod, paymentType, label) =>
    expect(checkPaymentMethod(deliveryMethod, paymentType)).toBe(label),
  );

  // An unknown type has no payment type but still gets a text to show.
  it('differ for unknown types', () =>
    expect([getPaymentType(9), getPaymentMethodText(9), getPaymentMethodText(4)]).toEqual([
      undefined,
      'in store',
      'credit card',
    ]));

  it('show what was paid in the app', () =>
    expect([showPaidInAppImage(true, 1), showPaidInAppImage(true, 0), showPaidInAppImage(undefined, 1)]).toEqual([
      true,
      false,
      false,
    ]));
});

describe('stores', () => {
  const here = { latitude: 38.84, longitude: -97.61 };
  const lane = [{ deliveryMethodDesc: 'DELIVERY_METHOD_CURBSIDE' }, { deliveryMethodDesc: GORVANE_DESC }];
  // Stores differ from the customer in latitude alone, at 69.09 miles a degree, so `miles` is the
  // distance itself. Leaving out the options gives the store a lane.
  const storeAt = (miles: number, deliveryOptions: typeof lane | undefined = lane) => ({
    coords: { latitude: 38.84 + miles / 69.09, longitude: -97.61 },
    deliveryOptions,
  });

  it('finds the first with a lane within three miles, not the nearest', () => {
    // The nearest has no lane and the second is too far, so the third wins, although the last is
    // closer.
    const stores = [storeAt(1, []), storeAt(3.2), storeAt(2.8), storeAt(1.2)];
    expect(findGorvaneStoreWithin3Miles(here, stores)).toEqual({ store: stores[2], distanceMiles: 2.8 });
  });

  // Null comes back, not an exception, whether the customer's position or the store's is absent.
  it('finds none without a position', () => {
    expect(findGorvaneStoreWithin3Miles({ latitude: 0, longitude: -97.61 }, [storeAt(1)])).toBeNull();
    expect(findGorvaneStoreWithin3Miles(undefined, [storeAt(1)])).toBeNull();
    expect(findGorvaneStoreWithin3Miles(here, [{ coords: null, deliveryOptions: lane }])).toBeNull();
  });

  it('have their own forms of number and address', () => {
    // Store numbers are compared as text, so the leading zero matters.
    expect([isDriveThruStore('08186'), isDriveThruStore('8186')]).toEqual([true, false]);
    const address = { streetAddress: '1 Main St', city: 'Larkmoor', state: 'KS', zipcode: '67496' };
    expect(getStoreAddress(address)).toBe('1 Main St\nLarkmoor, KS 67496');
    // With neither state nor ZIP code the comma goes too.
    expect(getStoreAddress({ ...address, state: null, zipcode: undefined })).toBe('1 Main St\nLarkmoor');
  });
});

describe('age verification', () => {
  // The literal strings pin the values of the constants: changing one of those would fail here.
  it.each([
    ['VERATAD', 'UNVERIFIED', true],
    ['SELF', 'VERIFIED', true],
    ['SELF', 'PASS', false],
    ['VERATAD', 'VERIFIED', false],
  ])('by %s with %s asks for more: %s', (verificationMethod, verificationStatus, isAsked) =>
    expect(shouldShowVerifyAgeLink({ verificationMethod, verificationStatus })).toBe(isAsked),
  );

  // An empty offer text is shown as it is, while null brings the coffee text. The method NONE is
  // not invited even with the offer on.
  it.each([
    ['SELF', false, 'Offer', /^Take 2 minutes to verify your age to continue/],
    ['SELF', true, 'Offer', /^Offer$/],
    ['SELF', true, '', /^$/],
    ['SELF', true, null, /Free Hot Coffee/],
    ['VERATAD', true, 'Offer', /^Receive Tobacco/],
    ['NONE', true, 'Offer', /^Take 2 minutes to verify your age to continue/],
  ])('by %s, with the offer on: %s, invites by its text', (verificationMethod, isOn, offer, text) =>
    expect(verifyAgeHeaderText({ verificationMethod, verificationStatus: 'VERIFIED' }, isOn, offer)).toMatch(text),
  );
});

describe('links', () => {
  // The base ends at the first "&&", and what follows a second one is dropped. In the long path
  // the pairs without a name or value go, as does the one whose escape can't be decoded. The later
  // `a` replaces the first and is cut at its second "=", which leaves "d". A base that can't be
  // decoded, such as "100%", stays as written; without a base the answer is null.
  it.each([
    ['rewards&&offerId=12&&more=1', { base: 'rewards', query: { offerId: '12' } }],
    ['fuel', { base: 'fuel' }],
    [' start%20order && a = b%26c &=x&y=&bad=%E0%A4&a=d=e', { base: 'start order', query: { a: 'd' } }],
    ['100%', { base: '100%' }],
    ['fuel&&', { base: 'fuel' }],
    ['&&a=b', null],
    ['  ', null],
    [12, null],
  ])('reads the path %j', (path, parsed) => expect(parseDeeplinkPath(path)).toEqual(parsed));

  // One action at index 0 leaves a single route on the stack, and the nested action picks the tab
  // and carries its params.
  it('leads to a tab’s screen with nothing above it', () =>
    expect(resetTabBarAndNavigateToTabScreen('Rewards', { from: 'mail' })).toMatchObject({
      index: 0,
      actions: [
        { routeName: 'Tabs', key: 'Tabs', action: { routeName: 'Rewards', key: 'Rewards', params: { from: 'mail' } } },
      ],
    }));
});

describe('mail apps', () => {
  // A reset also drops the lasting answer of false, so it can't reach another test.
  beforeEach(() => vi.mocked(canOpenLink).mockReset());

  it('count as missing when the phone can’t tell', async () => {
    // Answers are used up in the order of the calls: mail fails, Gmail opens, and Outlook and
    // later calls get false.
    vi.mocked(canOpenLink)
      .mockRejectedValueOnce(new Error('no answer'))
      .mockResolvedValueOnce(true)
      .mockResolvedValue(false);
    expect(await getAvailableEmailApps()).toEqual({ canOpenMail: false, canOpenGmail: true, canOpenOutlook: false });
    // By now the queued answers are spent, so no app can be opened.
    expect(await hasAvailableEmailApps()).toBe(false);
  });
});
