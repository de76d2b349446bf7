/*
 * Draws a gift card, once open and once locked, and checks that its last four digits and its
 * balance can be read on either.
 */
import { screen } from '@testing-library/react';
import { View } from 'react-native';
import { expect, it } from 'vitest';
import { drawScreen } from '#/navigation/drawScreen.testing';
import { parseGiftCards } from '#/state/actions/giftCards/giftCard';
import { startStore } from '#/state/store.testing';
import { GiftCard } from './GiftCard';

it.each([
  ['a card', false],
  ['a locked card', true],
])('says once which one %s is, and what is left on it', (_, isLocked) => {
  const sent = { giftCardID: 1, giftCardNumber: '6011000000000017', alias: 'Road trips', balance: 42.5, isLocked };
  const faces = parseGiftCards([sent]).map(card => <GiftCard key={card.giftCardID} cardInfo={card} testID="card" />);
  drawScreen(startStore(), <View>{faces}</View>);
  expect(screen.getAllByText(/Ending in 0017/)).toHaveLength(1);
  // The amount sits in a Text of its own, so textContent is needed to join it to the label: 42.5
  // reads as $42.50.
  expect(screen.getByText(/Balance:/).textContent).toBe('Balance: $42.50');
});
