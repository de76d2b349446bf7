/*
 * Tests the directions sheet and the link and address helpers behind it, along with outside links
 * and curbside pickup. Links and clipboard are mocked, so the tests look at what would be handed
 * to the phone. The helper installed decides which apps the phone seems to have, openSheet renders
 * the sheet and opens it through its ref, and choices and press work on its buttons. Before each
 * test the phone is set back to having no extra map apps.
 */
import { act, render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { Activity, createRef } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { copyText } from '#/platform/clipboard';
import { canOpenLink, openLink } from '#/platform/links';
import { openOutsideLink } from '#/platform/outsideLinks';
import { phone } from '#/platform/phone';
import { hasCurbsideAvailable } from '../order/curbside';
import { type DirectionsHandle, MapGetDirectionsActionSheet } from './MapGetDirectionsActionSheet';
import { buildGoogleMapsUrl, buildWazeUrl } from './mapLinks';
import { formatAddress, normalizeAddress } from './postalAddress';
import { useDirections } from './useDirections';

// Mocked without a factory, its functions return undefined until told otherwise. Code such as
// navigateToNativeMap chains a catch onto openLink, so beforeEach has to give it a promise.
vi.mock('#/platform/links');
vi.mock('#/platform/clipboard', () => ({ copyText: vi.fn() }));

const COORDS = { latitude: 38.84, longitude: -97.5 };
const ADDRESS = { address: '12 Main St', city: 'Larkmoor', state: 'KS', zip: '67496' };

/**
 * Answers true only for exactly the links given, so a call without arguments makes every app seem
 * missing.
 */
const installed = (...links: string[]) => vi.mocked(canOpenLink).mockImplementation(async link => links.includes(link));

beforeEach(() => {
  vi.clearAllMocks();
  installed();
  vi.mocked(openLink).mockResolvedValue();
  vi.mocked(copyText).mockResolvedValue();
});

/**
 * The props are spread last, so a test can replace a default even with null or undefined. Opening
 * is awaited inside act, so that what it starts can settle before the buttons are read.
 */
async function openSheet(props = {}) {
  const sheet = createRef<DirectionsHandle>();
  render(<MapGetDirectionsActionSheet ref={sheet} coords={COORDS} name="RUVO & Co" address={ADDRESS} {...props} />);
  await act(async () => sheet.current?.showMapGetDirectionsActionSheet());
}

const choices = () => screen.getAllByRole('button').map(({ textContent }) => textContent);
const press = (name: string) => userEvent.click(screen.getByRole('button', { name }));

it.each([
  ['android', ['comgooglemaps://'], ['Open in Maps', 'Copy Address', 'Cancel']],
  ['ios', [], ['Open in Maps', 'Copy Address', 'Cancel']],
  [
    'ios',
    ['comgooglemaps://', 'waze://'],
    ['Open in Maps', 'Open in Google Maps', 'Open in Waze', 'Copy Address', 'Cancel'],
  ],
] as const)('offers on %s with %j the ways that there are', async (os, links, expected) => {
  // The os is read through a getter, so the getter is what gets replaced.
  vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
  installed(...links);
  await openSheet();
  // Buttons without text are dropped before comparing. In the Android case Google Maps is
  // installed and still gets no entry of its own.
  expect(choices().filter(Boolean)).toEqual(expected);
});

// The two systems want the parts in a different order: geo takes the position and then the label
// in brackets, maps takes the label, an @ and the position. The "&" in the name has to arrive as
// %26, or it would end the query.
it.each([
  ['android', 'geo:0,0?q=38.84,-97.5(RUVO%20%26%20Co)'],
  ['ios', 'maps://0,0?q=RUVO%20%26%20Co@38.84,-97.5'],
] as const)('shows the store in the map app of %s', async (os, link) => {
  vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
  await openSheet();
  await press('Open in Maps');
  expect(openLink).toHaveBeenCalledWith(link);
});

function Store() {
  const { showDirections, directionsSheet } = useDirections();
  return (
    <>
      <button type="button" aria-label="Directions" onClick={() => showDirections({ coords: COORDS })} />
      {directionsSheet}
    </>
  );
}

it('doesn’t open by itself when the page is back from under the offline pages', async () => {
  const page = <Store />;
  const { rerender } = render(<Activity>{page}</Activity>);
  await press('Directions');
  await userEvent.click(await screen.findByRole('button', { name: 'Cancel' }));
  // Hiding an Activity cleans up its effects but keeps its state, and showing it runs the effects
  // again. A sheet opened by an effect from remembered state would come back at this point.
  for (const mode of ['hidden', 'visible'] as const) {
    await act(async () => rerender(<Activity mode={mode}>{page}</Activity>));
  }
  expect(screen.queryByRole('button', { name: 'Cancel' })).toBeNull();
});

// The label falls back to "Ruvo" when no name is given.
it('shows the place of a store whose name nobody has told', async () => {
  await openSheet({ name: undefined });
  await press('Open in Maps');
  expect(openLink).toHaveBeenCalledWith('geo:0,0?q=38.84,-97.5(Ruvo)');
});

it('copies an address that is one', async () => {
  await openSheet();
  await press('Copy Address');
  expect(copyText).toHaveBeenCalledWith('12 Main St, Larkmoor, KS, 67496');
});

// Both choices are offered even without a place, so the press itself has to end quietly, with no
// half-built link and no empty text copied.
it.each(['Open in Maps', 'Copy Address'])('does nothing at "%s" with a place that is missing', async choice => {
  await openSheet({ coords: null, address: null });
  await press(choice);
  expect(openLink).not.toHaveBeenCalled();
  expect(copyText).not.toHaveBeenCalled();
});

// Latitude 0 is a real position and must not pass for a missing one, whereas a lone latitude gives
// no link. Waze prefers the coordinates and turns to the address only without them; an address
// with an empty ZIP code is too incomplete for a link.
it.each([
  [buildGoogleMapsUrl({ latitude: 0, longitude: -97.5 }, 'A & B'), 'comgooglemaps://?q=0,-97.5(A%20%26%20B)'],
  [buildGoogleMapsUrl(COORDS, ''), 'comgooglemaps://?q=38.84,-97.5'],
  [buildGoogleMapsUrl({ latitude: 38.84 }, 'A'), undefined],
  [buildWazeUrl(COORDS, ADDRESS), 'waze://?ll=38.84,-97.5&navigate=yes'],
  [buildWazeUrl(null, ADDRESS), 'waze://?q=12%20Main%20St%2C%20Larkmoor%2C%20KS%2C%2067496&navigate=yes'],
  [buildWazeUrl(null, { ...ADDRESS, zip: '' }), undefined],
])('builds %s', (link, expected) => {
  expect(link).toBe(expected);
});

// The same address arrives under different field names, such as addressLine1, streetAddress or
// address. An empty state is merely skipped, but a missing ZIP code empties the whole text.
it.each([
  [{ addressLine1: '1 Elm St', city: 'Tulve', state: 'KS', zipCode: '67497' }, '1 Elm St, Tulve, KS, 67497'],
  [{ streetAddress: '1 Elm St', city: 'Tulve', state: '', zipcode: '67497' }, '1 Elm St, Tulve, 67497'],
  [{ address: '1 Elm St', city: 'Tulve', state: 'KS' }, ''],
  [null, ''],
])('writes the address %j as "%s"', (address, text) => {
  expect(formatAddress(normalizeAddress(address))).toBe(text);
});

// The scheme counts in either case, as MAILTO shows, but it has to be the very start: a leading
// space is enough to be turned down.
it.each([
  ['https://example.com/a', true],
  ['MAILTO:ann@example.com', true],
  ['tel:18005550199', true],
  ['waze://?ll=1,2', true],
  ['javascript:alert(1)', false],
  [' https://example.com', false],
  ['intent://pay#Intent;scheme=bank;end', false],
  ['file:///etc/passwd', false],
  ['', false],
])('decides whether a stranger may open %s', async (url, isOpened) => {
  // A refusal may reject, so the rejection is swallowed and only the calls of openLink decide.
  await openOutsideLink(url).catch(() => {});
  expect(openLink).toHaveBeenCalledTimes(isOpened ? 1 : 0);
});

// The word "on" is matched in any case, and a preference alone isn't enough: with method 0 the
// answer stays false.
it.each([
  ['oN', 1, true],
  ['Off', 1, false],
  [undefined, 1, false],
  ['on', 0, false],
])(
  'finds curbside pickup with the preference %s and the method %i: %s',
  (description, deliveryMethodCode, expected) => {
    // Without a description there is no list at all, and the call below then passes null for the
    // preferences.
    const preferences = description && [{ preferenceCategory: 'curbside.delivery.enabled', description }];
    expect(hasCurbsideAvailable([{ deliveryMethodCode }], preferences || null)).toBe(expected);
  },
);
