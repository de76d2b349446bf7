/*
 * Checks that the heading gives the order's day by the clock of the store and not by that of the
 * phone, with and without a delivery time. The store's time zone goes into the state first, since
 * the heading reads it from there.
 */
import { act, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { withPhoneClock } from '#/foundation/phoneClock.testing';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { loadCurrentOrderSuccessAction } from '#/state/actions/bag/orderBag';
import { startStore } from '#/state/store.testing';
import { HelpHeading } from './HelpHeading';

// The phone is put three hours ahead of the store, so a day taken from the wrong clock shows up in
// the text.
withPhoneClock('America/New_York', '2026-03-10T17:00:00Z');

it.each([
  ['the day of the order', undefined, 'March 9'],
  ['when it came', '11:55 pm', 'March 09 @ 11:55 pm'],
])('tells %s by the store’s clock, however it was sent', (_, time, text) => {
  const store = startStore();
  const timeZone = { timeZoneId: 'America/Los_Angeles', timeZoneMobileAbbreviation: 'PDT' };
  act(() => void store.dispatch(loadCurrentOrderSuccessAction({ orderData: { orderId: 7, store: { timeZone } } })));
  // Ten to midnight on March 9 at the store is 06:50 UTC and 02:50 in New York, both on March 10.
  const sent = '2026-03-09T23:50:00-07:00';
  // The same instant as a text with its offset and as milliseconds; both have to give the same
  // line.
  for (const date of [sent, Date.parse(sent)]) {
    const { unmount } = drawScreen(store, <HelpHeading title="Help" number="412" date={date} time={time} />);
    expect(screen.getByText(/^Order #412/).textContent).toBe(`Order #412  |  ${text}`);
    unmount();
  }
});
