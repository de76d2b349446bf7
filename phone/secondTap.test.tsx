import { expect, it, jest } from '@jest/globals';
import { fireEvent, screen, waitFor } from '@testing-library/react-native/pure';
import { StyleSheet, View } from 'react-native';
import { beginGiftCard, fill, findShields, press, see, tap } from './walk';

// Nothing has a place in Node. On a phone, what fills the screen begins at its corner.
jest.spyOn(View.prototype, 'measure').mockImplementation(tell => tell(0, 0, 390, 844, 0, 0));

const findSpots = () =>
  findShields()
    .map(({ props }) => StyleSheet.flatten(props.style))
    .filter(({ width }) => width);

it('lets nobody buy a gift card by a second tap on the card that pays', async () => {
  await beginGiftCard();

  const select = screen.getByRole('button', { name: 'Select' });
  fireEvent(select, 'startShouldSetResponderCapture', { nativeEvent: { pageX: 200, pageY: 800 } });
  await press(select);
  await waitFor(() => expect(findSpots()).toContainEqual(expect.objectContaining({ left: 176, top: 776, width: 48 })));
  await fill('Amount, in dollars', '20');
  await tap('Continue');
  await see('Your funds have been added to your card.');
});
