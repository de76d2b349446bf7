/*
 * Checks the wrappers around the customer-data platform and the labels that each service gets for
 * a delivery method. Spies stand in for the platform's screen and identify calls, so the tests
 * read what would have been sent.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { customerData } from '#/platform/customerData';
import { initializeSuccessAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { createMobileCDPEventHeader, getDeliveryMethod, segmentIdentify, segmentTrackScreen } from './customerData';
import * as phoneLabels from './pickup';

beforeEach(() => {
  // The spies resolve at once, so the wrappers that await the platform can finish.
  for (const call of ['screen', 'identify'] as const) vi.spyOn(customerData, call).mockResolvedValue();
});

it('says of every event whether the customer is signed in at that moment', () => {
  expect(createMobileCDPEventHeader('')).toEqual({
    platform: 'mobile',
    screen_name: 'default',
    login_status: 'not logged in',
  });
  // The header is built again after the sign-in, which shows that the status is read from the
  // store on each call and not kept.
  startStore().dispatch(initializeSuccessAction({ authorized: true }));
  expect(createMobileCDPEventHeader('Home')).toMatchObject({ screen_name: 'Home', login_status: 'logged in' });
});

it('names screens in lower case and a customer without a second id too', async () => {
  await segmentTrackScreen('ReviewOrder');
  await segmentTrackScreen();
  await segmentIdentify('7', null);
  // Only the first argument of each call is compared here, so the fields sent with a screen are
  // not covered.
  expect(vi.mocked(customerData.screen).mock.calls.map(([name]) => name)).toEqual(['revieworder', 'default']);
  expect(customerData.identify).toHaveBeenCalledExactlyOnceWith('7', { alt_customer_id: '' });
});

const { IN_STORE_PICKUP, CURBSIDE, IN_APP_DELIVERY, GORVANE, WALK_UP_WINDOW, CATERING } = DeliveryMethods;

// Each row holds the method, the platform's label, then the phone labels for fulfilment and
// pickup. Catering and a missing method share all three labels.
it.each([
  [IN_STORE_PICKUP, 'store pickup', 'store pickup', 'in-store pickup'],
  [CURBSIDE, 'curbside', 'curbside pickup', 'curbside pickup'],
  [IN_APP_DELIVERY, 'delivery', 'delivery', 'delivery'],
  [GORVANE, 'gorvane', 'store pickup', 'gorvane pickup'],
  [WALK_UP_WINDOW, 'walkup window', 'store pickup', 'walk-up window'],
  [CATERING, 'undefined', 'catering', 'catering'],
  [undefined, 'undefined', 'catering', 'catering'],
])('calls method %s as each service knows it', (method, platform, delivery, pickup) => {
  expect(getDeliveryMethod(method)).toBe(platform);
  expect(phoneLabels.methodFields(method)).toEqual({ fulfillment_method: delivery, pickup_method: pickup });
});
