import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { UnconnectedBagButton } from './BagButton';

it.each([
  [0, 'Bag'],
  [undefined, 'Bag'],
  [1, 'Bag, 1 item'],
  [120, 'Bag, 120 items'],
])('tells of %s in the bag', (itemCount, name) => {
  render(<UnconnectedBagButton itemCount={itemCount} goToBag={() => {}} />);
  expect(screen.queryByRole('button', { name })).not.toBeNull();
});

it('opens the bag once for a double tap', () => {
  const goToBag = vi.fn();
  render(<UnconnectedBagButton itemCount={2} goToBag={goToBag} />);
  const button = screen.getByRole('button');
  fireEvent.click(button);
  fireEvent.click(button);
  expect(goToBag).toHaveBeenCalledOnce();
});
