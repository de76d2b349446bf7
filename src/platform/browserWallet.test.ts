// The wallet that a browser plays.
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { expect, it } from 'vitest';
import { wallets } from './wallets';

const request = {
  cardPaymentMethodMap: { gateway: { name: 'Ruvo' }, cardNetworks: ['VISA'] },
  transaction: { totalPriceStatus: 'FINAL', totalPrice: '12.5' },
  merchantName: 'Ruvo',
};

/**
 * Waits for the sheet to appear, and checks before each click that the price given as `12.5` is
 * shown with two decimals.
 */
const answer = async (name: string) => {
  const button = await screen.findByText(name);
  expect(document.body.textContent).toContain('$12.50');
  await act(() => userEvent.click(button));
};

it.each(['Google Pay', 'Apple Pay'])('pays, is closed or refuses like the phone’s: %s', async wallet => {
  const amount = { currency: 'USD', value: '12.5' };
  // Google Pay answers with JSON text that has to be read first, Apple Pay with an object. Both
  // are brought down to the part that holds the token.
  const pay = async () =>
    wallet === 'Google Pay'
      ? JSON.parse(await wallets.googlePay.requestPayment('TEST', request)).tokenizationData.token
      : (await wallets.applePay.processPaymentWithOrder({ displayItems: [], total: { label: 'RUVO', amount } }, [], ''))
          .paymentData;

  const paid = pay();
  await answer('Pay');
  expect(JSON.stringify(await paid)).toContain('sandbox-wallet-');
  const closed = pay();
  // The expectation is attached before the click. Otherwise the payment would reject while
  // `answer` is still awaited, with nobody to catch it.
  await Promise.all([expect(closed).rejects.toMatchObject({ code: 'PAYMENT_CANCELLED' }), answer('Cancel')]);
  const refused = pay();
  await Promise.all([expect(refused).rejects.toMatchObject({ code: 'PAYMENT_FAILED' }), answer('Fail')]);
  expect(document.querySelector('dialog')).toBeNull();
});
