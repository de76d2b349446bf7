import { render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { parseStore } from '#/state/actions/stores/stores';
import { gatewayStore } from '../store.testing';
import { splitPrice } from './fuelPrices';
import { getCurbsideHours, getPickupHours } from './pickupHours';
import { StoreFuelPricesTileView } from './StoreFuelPricesTileView';
import { StoreServicesTileView } from './StoreServicesTileView';

const textsOf = (container: Element) => Array.from(container.querySelectorAll('[dir=auto]'), text => text.textContent);

it('shows fuels for cars before those for trucks, and prices cut to the cent with the tenth behind', () => {
  const fuels = { Diesel: 3.659, Unleaded: '3.19', 'Bulk DEF': 3, Premium: 3.4 };
  const { container } = render(
    <StoreFuelPricesTileView
      fuelTypes={Object.entries(fuels).map(([description, price]) => ({ fuelType: description, description, price }))}
    />,
  );
  const rows = ['Unleaded', '$3.19', 'Premium', '$3.40', 'Diesel', '$3.65', 'Bulk DEF', '$3.00'];
  expect(textsOf(container).filter(text => text && text !== '9')).toEqual(['FUEL PRICES', ...rows]);
  expect(screen.queryByLabelText('$3.659')).not.toBeNull();
  expect(splitPrice(3.459)).toEqual({ dollars: '$3.45', tenth: '9' });
});

it.each([
  [0.999, '$0.99', '9'],
  [1, '$1.00', ''],
  ['.5', '$0.50', ''],
])('shows a price of %s', (price, dollars, tenth) => expect(splitPrice(price)).toEqual({ dollars, tenth }));

it.each([undefined, null, '', 'soon'])('shows no price for %j', price => expect(splitPrice(price)).toBeUndefined());

it.each([
  ['on', true, 'Curbside/Fuelside'],
  ['on', false, 'Curbside Pickup'],
  ['off', true, undefined],
])('offers curbside pickup while the chain has it %s', (description, fuel, label) => {
  render(
    <StoreServicesTileView
      showInStorePickUp={false}
      storeAmenities={{ fuel }}
      deliveryOptions={[{ deliveryMethodCode: 1 }]}
      preferences={[{ preferenceCategory: 'curbside.delivery.enabled', description }]}
      curbsideWorkingHours=""
      storeHours=""
    />,
  );
  expect(screen.queryByText(/^Curbside/)?.textContent).toBe(label);
});

it.each([
  ['the phone’s zone', {}, '6:00 AM - 10:00 PM', '7:00 AM - 9:00 PM'],
  [
    'another zone',
    { timeZone: { timeZoneMobileAbbreviation: 'XST', timeZoneAbbreviation: 'XT' } },
    '6:00 AM - 10:00 PM XT',
    '7:00 AM - 9:00 PM XT',
  ],
  ['no beginning', { storeOpen: null, curbsideOpen: null }, '', ''],
  ['no end', { storeClose: null, curbsideClose: null }, '', ''],
  ['no night', { storeOpen: '00:00:00', storeClose: '23:59:00' }, 'Open 24/7', '7:00 AM - 9:00 PM'],
])('tells the hours of a store with %s', (_, fields, pickup, curbside) => {
  const record = gatewayStore({ curbsideOpen: '07:00:00', curbsideClose: '21:00:00', ...fields });
  const store = parseStore(record);
  expect(store && getPickupHours(store, record.timeZone)).toBe(pickup);
  expect(getCurbsideHours(record)).toBe(curbside);
});
