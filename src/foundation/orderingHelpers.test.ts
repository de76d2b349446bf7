import { expect, it } from 'vitest';
import { getPromoCode } from './orderingHelpers';

const discounts = (...codes: string[]) => codes.map(promoCode => ({ promoCode }));

it.each([
  ['the order', { orderDiscounts: discounts('', 'A'), menuItems: [{ menuItemDiscounts: discounts('B') }] }, 'A'],
  ['a part of a combo', { menuItems: [{}, { comboMenuItems: [{ menuItemDiscounts: discounts('C') }] }] }, 'C'],
  ['nothing', { orderDiscounts: discounts('') }, ''],
])('finds the promo code of %s', (_, order, code) => expect(getPromoCode(order)).toBe(code));
