/*
 * Opens the edit screen on a card that expires in 11/2039, types a one-digit month, saves, and
 * looks at the last action the store was given.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import { startStore } from '#/state/store.testing';
import { EditCreditCardScreen } from './EditCreditCard';

it('sends a month in two digits, as the gateway reads it', () => {
  const store = startStore();
  const { navigation } = createTestNavigation({ creditCardId: 5, expirationDate: { month: '11', year: '2039' } });
  drawScreen(store, <EditCreditCardScreen navigation={navigation} />);
  fireEvent.change(screen.getByTestId(/^edit_cc_month/), { target: { value: '7' } });
  press('Save');
  // '7' has to arrive as '07', while the untouched year passes through; toMatchObject leaves other
  // fields, such as the nickname, out of it.
  expect(store.dispatched.at(-1)).toMatchObject({
    editCreditCardFields: { creditCardId: 5, expiryMonth: '07', expiryYear: '2039' },
  });
});
