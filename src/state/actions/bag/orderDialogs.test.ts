/*
 * Checks the props the order dialogs are opened with, without rendering anything. Each row of the
 * table feeds one error and payment type through errorSubmitModalOpenAction and compares only the
 * props it names. A separate test holds the edit warning to one action, on its confirm button.
 */
import { expect, it } from 'vitest';
import type { ApiError } from '#/foundation/errors';
import { editOrderWarningModalAction, errorSubmitModalOpenAction } from './orderDialogs';

/**
 * The empty messageDescription makes the dialog fall back to description, so the first row expects
 * 'Later'.
 */
const told = { title: 'Sorry', description: 'Later', messageDescription: '' };

// Type 0 is the one that brings the store's wording. The last row uses it too, yet expects
// 'Payment Error', because the stand-by record for a missing error has no title.
it.each<[string, ApiError | undefined, 0 | 3, object]>([
  [
    'a time that is over',
    { ...told, error: 'OE022' },
    3,
    { title: 'Sorry', description: 'Later', confirmText: 'View Order', errorCode: 'OE022' },
  ],
  ['an item that is gone', { ...told, error: 'VE317' }, 3, { confirmText: 'OK' }],
  ['an address out of reach', { ...told, error: 'IAD4002' }, 3, { confirmText: 'Restart Order' }],
  ['a refused card', { ...told, error: 'OE032' }, 3, { description: expect.stringContaining('call the Help Center') }],
  [
    'a failure in the store',
    { ...told, error: 'SQL: order 7' },
    0,
    { title: 'Unsuccessful Order', description: expect.stringContaining('process your order') },
  ],
  ['a failed wallet', { ...told, error: 'SQL' }, 3, { title: 'Payment Error', confirmText: 'View Order' }],
  ['nothing that is known', undefined, 0, { title: 'Payment Error', confirmText: 'View Order', errorCode: undefined }],
])('tells a customer whose order failed of %s', (_, error, paymentType, modalProps) =>
  expect(errorSubmitModalOpenAction({ paymentType, error })).toMatchObject({ modalProps }),
);

it('takes a placed order back only where the customer says so', () => {
  expect(editOrderWarningModalAction({ orderId: 7 }).modalProps).toMatchObject({
    closeText: 'Continue Editing My Order',
    action: { type: 'SWITCH_ORDER_IN_CART', orderId: 7 },
  });
  // A dismissAction here would run something when the customer backs out.
  expect(editOrderWarningModalAction({ orderId: 7 }).modalProps).not.toHaveProperty('dismissAction');
});
