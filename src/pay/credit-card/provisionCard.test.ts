/*
 * Checks both outcomes of `provisionCard`: with a working key an action that carries the card
 * encrypted, otherwise the action for an error modal.
 */
import { generateKeyPairSync } from 'node:crypto';
import { expect, it } from 'vitest';
import { provisionCard } from './provisionCard';

/**
 * The blanks are part of the test: they have to be gone before the first six and last four digits
 * are cut out.
 */
const form = { cardNumber: '4111 1111 1111 1111', expiryMonth: '07', expiryYear: '2031', cvv: '123', zip: '67496' };
const circumstances = {
  phonePlace: { latitude: 38.84, longitude: -97.61 },
  termsAccepted: true,
  from: 'Fuel',
} as const;

it('sends a card without its number', () => {
  const { publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  // The key is handed over as base64 of the whole PEM text.
  const key = btoa(publicKey.export({ type: 'spki', format: 'pem' }).toString());
  const action = provisionCard(form, { ...circumstances, publicKey: key });
  // A 2048-bit RSA result has 256 bytes, which make 344 base64 characters. Percent signs are
  // allowed because escaping makes the text longer. The year "2031" is cut to "31".
  expect(action).toMatchObject({
    type: 'ADD_INAPP_CREDIT_CARD',
    from: 'Fuel',
    addInAppCreditCardFields: {
      firstSixDigits: '411111',
      lastFourDigits: '1111',
      expiration: { month: '07', year: '31' },
      ecd: expect.stringMatching(/^[\w%]{344,}$/),
      lat: 38.84,
    },
  });
  // Seven digits in a row are one more than `firstSixDigits` may show, so finding them would mean
  // that the number itself was sent.
  expect(JSON.stringify(action)).not.toContain('4111111');
});

it.each(['', 'bm8ga2V5'])('sends nothing when the key is %j, and says so', publicKey =>
  expect(provisionCard(form, { ...circumstances, publicKey })).toMatchObject({
    modalName: 'ERROR_MODAL',
    modalProps: { description: expect.stringContaining('Nothing was sent') },
  }),
);
