/*
 * Walks through a whole pickup order in one test, since each tap needs the screen that the tap
 * before it opened: store, drink, bag, checkout, way of pickup, payment, time and confirmation.
 */
import { it } from '@jest/globals';
import { see, signIn, tap } from './walk';

it('takes an order, from the first screen on', async () => {
  await signIn();
  await tap('ORDER');
  await tap(/^Store Pick-up/);
  await tap('Got It!');
  await tap(/940 Linden Street/);
  await tap('Confirm');
  await tap('Cold Drinks');
  await tap('Tropical Smoothie');
  await tap('Add to Bag');
  await tap('Go To Bag');
  await tap('Check Out');
  await tap('Continue to Checkout');
  await tap('In-store Pickup');
  await tap('Next');
  await tap('Pay In App');
  await tap('Next');
  await tap(/^ASAP - Ready by/);
  await tap('Next');
  await tap('Place Order');
  await see('Order Confirmed');
});
