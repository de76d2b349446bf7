/*
 * Draws the details screen with a test store, hands it a parsed receipt and looks for the expected
 * texts on the page. Every case also checks that no missing field has leaked into the text.
 */
import { act } from '@testing-library/react';
import { expect, it } from 'vitest';
import { PaymentType } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import {
  loadTransactionDetailsSuccessAction,
  parseTransactionDetails,
  type TransactionDetailsResponse,
} from '#/state/actions/rewards/transactionDetails';
import { startStore } from '#/state/store.testing';
import { RewardsTransactionsDetailsScreen } from './RewardsTransactionsDetails';

/**
 * Shared by two cases; without digits and expiry it must read just "Visa".
 */
const card = { customerHubPaymentMethod: PaymentType.INAPP_CREDIT_CARD, ccCardType: 'Visa' };

// The expiry comes year first, so "39/07" has to be shown as 07/2039. Points are rounded here:
// 40.6 gives 41 and 12.5 gives 13.
it.each<[string, TransactionDetailsResponse, string[]]>([
  [
    'the card and the store',
    {
      ...card,
      ccLastFourDigits: '1234',
      ccExpiry: '39/07',
      addresses: [{ address: '1 Main St', city: 'Larkmoor', state: 'KS', zip: '67496' }],
    },
    ['Visa: Ends in xx1234\nExp: 07/2039', '1 Main St Larkmoor, KS 67496'],
  ],
  ['no more of them than it knows', { ...card, addresses: [{ city: 'Larkmoor' }] }, ['Visa', 'Larkmoor']],
  [
    'whole points, to the nearest',
    { loyaltyInfo: { pointsEarned: 40.6, pointsBreakdownInfo: [{ pointSourceName: 'Food', pointsEarned: 12.5 }] } },
    ['41 pts', '13 pts'],
  ],
])('writes %s on the receipt', (_, fields, texts) => {
  const store = startStore();
  drawScreen(store, <RewardsTransactionsDetailsScreen {...createTestNavigation({ transactionId: 'R1' })} />);
  const receipt = parseTransactionDetails({ transactionID: 'R1', ...fields });
  // The receipt is dispatched after the first drawing; `act` makes sure the screen has been
  // redrawn before its text is read.
  act(() => void store.dispatch(loadTransactionDetailsSuccessAction(receipt)));
  const text = document.body.textContent;
  for (const shown of texts) expect(text).toContain(shown);
  // The last alternative rejects a store label without its number: "Ruvo #12" passes, a bare "Ruvo
  // #" does not.
  expect(text).not.toMatch(/undefined|null|NaN|Invalid|Ruvo #(?!\d)/);
});
