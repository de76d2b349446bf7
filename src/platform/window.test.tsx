import { render, screen } from '@testing-library/react';
import { Activity } from 'react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { Window } from './window';

it('goes with the page that opened it when something covers that, and comes back with it', () => {
  const draw = (mode: 'hidden' | 'visible') => (
    <Activity mode={mode}>
      <Window visible>
        <Text>Choose a day</Text>
      </Window>
    </Activity>
  );
  const { rerender } = render(draw('visible'));
  const isThere = () => screen.queryByText('Choose a day') !== null;
  expect(isThere()).toBe(true);
  rerender(draw('hidden'));
  expect(isThere()).toBe(false);
  rerender(draw('visible'));
  expect(isThere()).toBe(true);
});
