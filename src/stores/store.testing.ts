import type { GatewayStore } from '#/state/actions/stores/stores';

/** An open store in Larkmoor, as the gateway sends it. */
export const gatewayStore = (fields: Partial<GatewayStore> = {}): GatewayStore => ({
  storeNumber: '00571',
  storeName: 'Ruvo Main Street',
  storeOpen: '06:00:00',
  storeClose: '22:00:00',
  isAvailable: true,
  isStoreOpen: true,
  orderingAvailable: true,
  isTimeOfDayOrderingAvailable: true,
  addresses: [{ address: '1020 MAIN STREET', city: 'LARKMOOR', state: 'KS', zip: '67496' }, { loc: [-97.61, 38.84] }],
  deliveryOptions: [{ deliveryMethodCode: 0 }, { deliveryMethodCode: 1 }],
  ...fields,
});
