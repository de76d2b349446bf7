/*
 * Checks what Home and the order screens derive from an order, a pickup choice, the preferences
 * and a list of items. The phone's clock stands at a fixed moment in New York while pickup choices
 * are told for a store in Chicago, so a mix-up of the two zones shows in the expected hours.
 */
import { expect, it } from 'vitest';
import { ORDER_NEXT_STEP_FALLBACK_IMAGES, ORDER_NEXT_STEP_IMAGES } from './constants';
import {
  convertPickDateTime,
  formattedName,
  getDeliveryMethodText,
  getImageFileName,
  hasPartiallyMappedItems,
  isMenuItemIdAvailable,
  menuAvailableItems,
  orderNextStepScreenStaticImage,
  parseDefaultCampaign,
} from './homeOrderHelpers';
import { withPhoneClock } from './phoneClock.testing';

withPhoneClock('America/New_York', '2025-03-05T15:00:00Z');

// The tap address comes first in the list to show that order does not matter. Without it the card
// stays and leads nowhere, as null; without an image there is no card.
it('makes the default campaign of the preferences', () => {
  const image = { preferenceCategory: 'default.campaign.image.url', description: 'https://ruvo.example/a.png' };
  const tap = { preferenceCategory: 'default.campaign.tap.url', description: 'https://ruvo.example/' };
  expect(parseDefaultCampaign([tap, image])).toMatchObject({
    imageUrl: image.description,
    isValidImageUrl: true,
    actionDestination: tap.description,
  });
  expect(parseDefaultCampaign([image])?.actionDestination).toBeNull();
  expect(parseDefaultCampaign([tap])).toBeUndefined();
  expect(parseDefaultCampaign(undefined)).toBeUndefined();
});

// The payment type changes the pictures only for in-store pickup: at the window, 0 makes no
// difference.
it.each([
  ['paid in the app', 0, 1, 'inStorePickUp'],
  ['to be paid at the store', 0, 0, 'inStorePickUpUnPaid'],
  ['at the window', 4, 0, 'walkUp'],
  ['for delivery', 2, 1, 'curbside'],
] as const)('shows the next step of an order %s', (_, method, paymentType, step) =>
  expect(orderNextStepScreenStaticImage(getDeliveryMethodText(method), paymentType)).toEqual({
    orderNextStepImage: ORDER_NEXT_STEP_IMAGES.icon[step],
    descriptionTextImage: ORDER_NEXT_STEP_IMAGES.desc[step],
    orderNextStepFallBackImage: ORDER_NEXT_STEP_FALLBACK_IMAGES.icon[step],
    descriptionTextFallBackImage: ORDER_NEXT_STEP_FALLBACK_IMAGES.desc[step],
  }),
);

// It is 9:00 am in Chicago, so ASAP without a ready time gives 9:15 am. A ready time wins over
// that. The choice that says "Today" but was made for March 4 is told by its date, because that
// day has passed.
it.each([
  [{ date: 'Today', time: '10:30 am' }, '10:30 am'],
  [{ date: 'Tomorrow', time: '10:30 am' }, 'Tomorrow at 10:30 am'],
  [{ date: '2025-03-08', time: '10:30 am' }, 'March 08 at 10:30 am'],
  [{ date: 'Today', time: 'ASAP' }, '9:15 am'],
  [{ date: 'Today', time: 'ASAP', readyAt: '2025-03-05T09:20:00-06:00' }, '9:20 am'],
  [{ date: 'Today', day: '2025-03-04', time: '11:45 pm' }, 'March 04 at 11:45 pm'],
  [{ date: 'Today', time: '' }, ''],
  [undefined, ''],
])('tells the pickup choice %j', (pickup, text) => expect(convertPickDateTime(pickup, 'America/Chicago')).toBe(text));

it('shortens names', () => {
  expect(formattedName('Ann', 'Brown')).toBe('Ann B.');
  // The space after the first name stays when there is no last name.
  expect(formattedName('Ann', '')).toBe('Ann ');
});

// An id of 0 counts as an id, null and undefined do not. An item that cannot be had never counts
// as partly mapped.
it('tells which favourites need the customer', () => {
  const ready = { isAvailable: true, isReadyForBag: true, menuItemId: 0 };
  const changed = { isAvailable: true, isReadyForBag: false, menuItemId: null };
  const gone = { isAvailable: false, isReadyForBag: false };
  expect(hasPartiallyMappedItems([ready, gone])).toBe(false);
  expect(hasPartiallyMappedItems([ready, changed])).toBe(true);
  expect(menuAvailableItems([gone, changed, ready])).toEqual([changed, ready]);
  expect([isMenuItemIdAvailable([ready]), isMenuItemIdAvailable([changed, gone])]).toEqual([true, false]);
});

it('names an image by its file', () => {
  expect(getImageFileName('https://ruvo.example/img/latte.png')).toBe('latte.png');
  // An address that is not a full one gives an empty name, though it has a slash.
  expect(getImageFileName('img/latte.png')).toBe('');
});
