/*
 * Checks a handful of pickup, delivery and fuel trackers by calling each one and reading what
 * reaches the mocked logEvent. The table rows pair a call with the fields it must produce, and one
 * shared body runs them. A separate test covers the back button, whose tracker returns a handler
 * instead of logging at once.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DeliveryMethods } from '#/foundation/constants';
import { logEvent } from '#/platform/phoneAnalytics';
import { trackDeliveryDeliveredLink, trackDeliveryLocationScreenView } from './delivery';
import { trackPumpErrorModalView } from './fuel';
import {
  trackCurbsideBackPress,
  trackCurbsideCompletedTileButtonPress,
  trackDeliveryTypePress,
  trackToggleCurbsideTripOption,
} from './pickup';

// Vitest hoists this above the imports, so the trackers load with a logEvent that records calls
// and sends nothing.
vi.mock('#/platform/phoneAnalytics');

// Counts must start at zero for every row, because the assertions depend on the exact number of
// calls.
beforeEach(() => vi.clearAllMocks());

const on = { app_screen_view: 'ReviewOrderScreen' };

// Rows list just the fields that matter to them. Calls that leave out the method expect
// 'catering', and a 150-character description must come out as 99.
it.each([
  ['the pickup type', () => trackDeliveryTypePress(DeliveryMethods.GORVANE, on), { component_label: 'gorvane pickup' }],
  ['a switch', () => trackToggleCurbsideTripOption('little ones', false), { component_value: 'off' }],
  [
    'a customer who has parked',
    () => trackCurbsideCompletedTileButtonPress('view my order', true, DeliveryMethods.CURBSIDE),
    { component_container_label: "we'll be right out with your order", pickup_method: 'curbside pickup' },
  ],
  [
    'a customer on the way',
    () => trackCurbsideCompletedTileButtonPress('tell us where you parked'),
    { component_container_label: 'your order will be ready soon', pickup_method: 'catering' },
  ],
  ['a link without a method', () => trackDeliveryDeliveredLink('need help?'), { fulfillment_method: 'catering' }],
  [
    'a screen that its caller doesn’t name',
    () => trackDeliveryLocationScreenView({}),
    { app_screen_view: 'DeliveryLocationScreen' },
  ],
  [
    'a long failure as far as the service reads',
    () => trackPumpErrorModalView({ error: 'P1', description: 'x'.repeat(150) }),
    { error_code: 'P1', error_name: 'x'.repeat(99) },
  ],
])('tells of %s', (_, track, fields) => {
  track();
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(expect.any(String), expect.objectContaining(fields));
});

// Drawing the button calls the outer function, so that alone must log nothing; two presses of the
// one handler give two events.
it('records a press of the back button each time, and not when the button is drawn', () => {
  const press = trackCurbsideBackPress(on);
  expect(logEvent).not.toHaveBeenCalled();
  press();
  press();
  expect(logEvent).toHaveBeenCalledTimes(2);
});
