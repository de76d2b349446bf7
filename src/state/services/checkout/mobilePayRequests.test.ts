/*
 * Checks the wallet requests against a mocked wallet module, so no native sheet opens. The Google
 * Pay mocks get a good answer before each test, and a test that needs a failure replaces it. The
 * lines of a sheet are compared as short texts, which linesOf makes of label and amount.
 */
import { firstValueFrom, lastValueFrom } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { wallets } from '#/platform/wallets';
import * as pay from './mobilePayRequests';

vi.mock('#/platform/wallets', () => ({
  wallets: {
    applePay: { canMakePayments: true, processPaymentWithOrder: vi.fn() },
    googlePay: { isGooglePaySetup: vi.fn(), requestPayment: vi.fn() },
  },
}));

const googlePay = vi.mocked(wallets.googlePay);
const answer = { tokenizationData: { token: 'paid' }, info: { billingAddress: { postalCode: '67496' } } };

beforeEach(() => {
  // Set again each time, because the failing cases below replace these answers and would otherwise
  // spoil the next test.
  googlePay.isGooglePaySetup.mockResolvedValue(true);
  googlePay.requestPayment.mockResolvedValue(JSON.stringify(answer));
});

/**
 * The total comes last, after the display items.
 */
const linesOf = (order: pay.PaidOrder, donation?: number) => {
  const { displayItems, total } = pay.generatePayOrderDetail(order, donation);
  return [...displayItems, total].map(({ label, amount }) => `${label} ${amount.value}`);
};

describe('the sheet of an order', () => {
  // 10 dollars are 1000 cents; among 3 pieces that is 333 each with 1 left over, which the first
  // piece takes. A missing or negative sum shows as 0.
  it.each([
    [10, 3, ['3.34', '3.33', '3.33']],
    [6, 3, ['2', '2', '2']],
    [0.05, 2, ['0.03', '0.02']],
    [undefined, 2, ['0', '0']],
    [-4, 1, ['0']],
  ])('shares %s among %i pieces to the cent', (subTotal, menuItemQuantity, amounts) =>
    expect(linesOf({ menuItems: [{ displayName: 'Bagel', menuItemQuantity, subTotal }] })).toEqual([
      ...amounts.map(amount => `Bagel ${amount}`),
      'RUVO 0',
    ]),
  );

  it('counts tip and fees of a delivery', () => {
    const order = {
      deliveryMethod: 2,
      tax: 0,
      tip: '2.50',
      deliveryFee: 3.99,
      ruvoDeliveryFee: 1.5,
      ruvoDeliveryFeeWaived: true,
      orderCharge: [
        { orderChargeType: 'BAG', orderChargeTitle: 'Bag fee', orderChargeValue: 0.1 },
        { orderChargeType: 'BOTTLE', orderChargeTitle: 'Deposit', orderChargeValue: 0 },
        { orderChargeType: 'ROUNDUP', orderChargeTitle: 'Round-up', orderChargeValue: 0.4 },
      ],
      totalPrice: 10.1,
    };
    // The total is 10.1 + 2.50 + 0.2 = 12.8; the fees have lines but are not added to totalPrice.
    // A waived delivery fee still shows, as 0, while the empty deposit and the round-up have no
    // line.
    expect(linesOf(order, 0.2)).toEqual([
      'Tax 0',
      'TIP 2.50',
      'Donation 0.2',
      'Service Fee 3.99',
      'Ruvo Delivery 0',
      'Bag fee 0.1',
      'RUVO 12.8',
    ]);
    // With method 0 the tip and both delivery fees go, and so does the tip's share of the total.
    expect(linesOf({ ...order, deliveryMethod: 0 })).toEqual(['Tax 0', 'Bag fee 0.1', 'RUVO 10.1']);
  });
});

describe('Google Pay', () => {
  it('is asked for the total and gives its word', async () => {
    expect(await firstValueFrom(pay.InitPRGoogle(12.5, 900))).toEqual({ token: 'paid', zipCode: '67496' });
    expect(googlePay.requestPayment).toHaveBeenCalledWith('TEST', {
      cardPaymentMethodMap: { gateway: { name: 'Ruvo' }, cardNetworks: ['VISA', 'MASTERCARD', 'AMEX', 'DISCOVER'] },
      transaction: { totalPriceStatus: 'FINAL', totalPrice: '12.5' },
      merchantName: 'Ruvo',
    });
    // Without a total the price must be absent, not 0.
    await firstValueFrom(pay.InitPRGoogleForFuel());
    expect(googlePay.requestPayment.mock.lastCall?.[1].transaction).toEqual({
      totalPriceStatus: 'NOT_CURRENTLY_KNOWN',
    });
  });

  // A rejected setup check ends with the same message as a negative one, since
  // canMakeGooglePayments turns both into false. The text '{}' parses well, but reading the token
  // of its missing tokenizationData throws the TypeError.
  it.each([
    [
      'is closed',
      () => googlePay.requestPayment.mockRejectedValue({ code: 'PAYMENT_CANCELLED' }),
      { code: 'PAYMENT_CANCELLED' },
    ],
    ['is not set up', () => googlePay.isGooglePaySetup.mockResolvedValue(false), { message: 'No Google Pay' }],
    ['is missing', () => googlePay.isGooglePaySetup.mockRejectedValue(new Error('none')), { message: 'No Google Pay' }],
    [
      'says nothing',
      () => googlePay.requestPayment.mockResolvedValue(''),
      { message: 'Google Pay returned an empty payment token.' },
    ],
    ['says something odd', () => googlePay.requestPayment.mockResolvedValue('{}'), { name: 'TypeError' }],
  ])('that %s fails the payment', async (_, fail, failure) => {
    fail();
    await expect(firstValueFrom(pay.InitPRGoogle(1, 0))).rejects.toMatchObject(failure);
  });
});

it('ends without a payment on an iPhone that can’t pay', async () => {
  // This flag is a plain value that beforeEach doesn't restore, so a test added below would find
  // it false. The default value is needed because lastValueFrom rejects when a stream ends without
  // a value.
  wallets.applePay.canMakePayments = false;
  const detail = pay.generateFuelPayOrderDetail();
  await expect(lastValueFrom(pay.InitPRApple(detail), { defaultValue: 'nothing' })).resolves.toBe('nothing');
  expect(wallets.applePay.processPaymentWithOrder).not.toHaveBeenCalled();
});
