import type { AddCreditCardFields, AddInAppCreditCardFields } from './creditCard';

/** As a customer types it. */
export const typedCard: AddCreditCardFields = {
  cardNickName: 'Travel',
  cardNumber: '4111111111111111',
  expiryMonth: '07',
  expiryYear: '2039',
  cvv: '123',
  streetAddress: '1 Main St',
  address2: '',
  city: 'Larkmoor',
  state: 'KS',
  zip: '67496',
  phone: '5550100121',
  countryCode: 'US',
  customerName: 'Ann Hartley',
  cardStatus: 'ACTIVE',
  cardType: 'Visa',
  oneTimeCard: false,
};

/** On its way to the gateway. */
export const inAppCard: AddInAppCreditCardFields = {
  userPaymentSourceId: null,
  firstSixDigits: '411111',
  lastFourDigits: '1111',
  zipCode: '67496',
  expiration: { month: '07', year: '39' },
  cvv: '123',
  ecd: 'secret',
  termsAccepted: true,
  lat: null,
  lng: null,
};
