import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { TapGround } from './tapGround';

it('keeps a second tap from what has just come, and no key', () => {
  const order = vi.fn();
  const draw = (button: string, press?: () => void) => (
    <TapGround>
      <button key={button} type="button" onClick={press}>
        {button}
      </button>
    </TapGround>
  );
  const { rerender } = render(draw('Next'));
  const finger = { detail: 1 };
  fireEvent.click(screen.getByText('Next'), finger);
  rerender(draw('Place Order', order));
  // Nor is it selected by a double click.
  expect(fireEvent.mouseDown(screen.getByText('Place Order'), finger)).toBe(false);
  fireEvent.click(screen.getByText('Place Order'), finger);
  expect(order).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Place Order'));
  expect(order).toHaveBeenCalledOnce();
});
