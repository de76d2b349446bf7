/*
 * Presses real buttons inside `TapGround` to see which presses reach them. Each tap is a mousedown
 * and a click with a time set by hand, since the ground settles at the first whether the second
 * goes through. The clock of `performance.now()` is mocked to the same `now`, because `useNews`
 * reads it.
 */
import { createEvent, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { useNews } from './secondTap';
import { TapGround } from './tapGround';

let now = 0;
beforeEach(() => {
  now += 10_000;
  vi.spyOn(performance, 'now').mockImplementation(() => now);
});

/** Somebody taps so much later, always at one spot. Answers whether what is there takes the focus. */
function tap(name: string, afterMs = 0) {
  now += afterMs;
  const button = screen.getByText(name);
  // `fireEvent` answers false once the default is prevented, and for a mousedown the default
  // includes taking the focus. The `detail` of 1 marks a finger or mouse, as 0 would pass for a
  // key.
  const [takesFocus] = (['mouseDown', 'click'] as const).map(type => {
    const event = createEvent[type](button, { detail: 1 });
    Object.defineProperty(event, 'timeStamp', { value: now });
    return fireEvent(button, event);
  });
  return takesFocus;
}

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
  tap('Next');
  rerender(draw('Place Order', order));
  // Nor is it selected by a double click.
  expect(tap('Place Order', 300)).toBe(false);
  expect(order).not.toHaveBeenCalled();
  // This click has a `detail` of 0, like one from a key, so it gets through at the same moment.
  fireEvent.click(screen.getByText('Place Order'));
  expect(order).toHaveBeenCalledOnce();
});

/** Comes in place of the keyboard. */
const Footer = () => {
  useNews();
  return null;
};

/**
 * Pressing the second button ends the typing and mounts `Footer` between its mousedown and its
 * click.
 */
function Form({ onPress }: { onPress: (name: string) => void }) {
  const [isTyping, setIsTyping] = useState(false);
  return (
    <TapGround>
      {['Instructions', 'Hand it to me'].map(name => (
        <button
          key={name}
          type="button"
          onMouseDown={() => setIsTyping(name === 'Instructions')}
          onClick={() => onPress(name)}
        >
          {name}
        </button>
      ))}
      {!isTyping && <Footer />}
    </TapGround>
  );
}

it('takes no tap for a second one because of what it brings up itself', () => {
  const press = vi.fn();
  render(<Form onPress={press} />);
  tap('Instructions');
  // The footer's news moves the end of the rest to 1000 ms after this mousedown. The click still
  // counts, since that was settled before the footer came.
  tap('Hand it to me', 5000);
  expect(press).toHaveBeenLastCalledWith('Hand it to me');
});
