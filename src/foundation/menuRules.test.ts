/*
 * Holds two rules of the menu against tables of cases: who may open age-restricted categories, and
 * which category names get the notice about pizza. Both functions work on their arguments alone,
 * so the cases need no setup and no order.
 */
import { expect, it } from 'vitest';
import { DeliveryMethods, VerificationMethod } from './constants';
import { canAccessRestrictedCategories, isPizzaCategoryExceptPersonalPizza } from './menuRules';

const { IN_APP_DELIVERY, CURBSIDE } = DeliveryMethods;
const { VERATAD_VERIFIED, SELF_VERIFIED } = VerificationMethod;
const proof = (ageVerificationMethod: string, isVerified = true) => ({
  TOBACCO_AGE: { isVerified, ageVerificationMethod },
});

// Pickup is open before age or proof is looked at. For delivery each closed row spoils one
// condition: 20 is one year short of the limit, a missing age counts as 0, and the rest lack a
// finished proof by the required method.
it.each([
  ['are open at the store', undefined, CURBSIDE, {}, true],
  ['are delivered to whoever proved an age of 21', 21, IN_APP_DELIVERY, proof(VERATAD_VERIFIED), true],
  ['stay closed to younger customers', 20, IN_APP_DELIVERY, proof(VERATAD_VERIFIED), false],
  ['stay closed without an age', undefined, IN_APP_DELIVERY, proof(VERATAD_VERIFIED), false],
  ['stay closed on a customer’s own word', 30, IN_APP_DELIVERY, proof(SELF_VERIFIED), false],
  ['stay closed while the proof is pending', 30, IN_APP_DELIVERY, proof(VERATAD_VERIFIED, false), false],
  ['stay closed without a proof', 30, IN_APP_DELIVERY, {}, false],
])('age-restricted categories %s', (_, age, method, verifications, isOpen) =>
  expect(canAccessRestrictedCategories(age, method, verifications)).toBe(isOpen),
);

// Names are compared in lower case, so `PIZZA` counts, and a missing name counts as empty.
it.each([
  ['Whole PIZZA', true],
  ['Personal Pizza', false],
  ['Subs', false],
  [undefined, false],
])('tells the customer of "%s" that it takes its time: %s', (name, isSlow) =>
  expect(isPizzaCategoryExceptPersonalPizza(name)).toBe(isSlow),
);
