/*
 * Draws the map alone with a single pin and checks that a picture lies inside the very view that
 * carries the pin's accessibility label, not just somewhere on the map.
 */
import { afterEach, expect, it } from '@jest/globals';
import { cleanup, render, screen, within } from '@testing-library/react-native/pure';
import { Image } from 'react-native';
import { storePin } from '../src/common/stores/storePins';
import { MapView } from '../src/platform/map';

afterEach(cleanup);

it('shows a store by its picture', () => {
  const position = { latitude: 38.84, longitude: -97.61 };
  render(<MapView pins={[{ id: '12', position, look: storePin, accessibilityLabel: 'Store 12' }]} />);
  expect(within(screen.getByLabelText('Store 12')).UNSAFE_getByType(Image)).toBeTruthy();
});
