/*
 * Checks the footer's lower padding, its disabled button with the reason, and when a tap on a
 * changed button counts. The footer is drawn inside insets made by hand, so no device is needed,
 * and the last test asks the real secondTap module.
 */
import { render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { Text } from '#/foundation/Text';
import { endTap, isMeant } from '#/platform/secondTap';
import { PageFooter } from './PageFooter';

const main = { text: 'Add to Bag', onPress: () => {} };

const onPhone = (footer: ReactNode, bottom = 0) => (
  <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom, left: 0 }}>{footer}</SafeAreaInsetsContext>
);
const draw = (footer: ReactNode, bottom?: number) => render(onPhone(footer, bottom));

// The larger of inset and own padding wins, not their sum: 34 beats 12 and gives 34, not 46, while
// an inset of 0 leaves the 12.
it.each([
  ['an iPhone’s lower edge', 34, '34px'],
  ['a plain edge', 0, '12px'],
])('keeps clear of %s', (_, bottom, padding) => {
  draw(
    <PageFooter main={main}>
      <Text>On</Text>
    </PageFooter>,
    bottom,
  );
  // The child sits directly in the safe area view, so its parent is the element with the padding.
  const footer = screen.getByText('On').parentElement;
  expect(footer && getComputedStyle(footer).paddingBottom).toBe(padding);
});

it.each([
  ['off, and says why', 'Choose a size first.', 'true'],
  ['on without a reason', false, null],
] as const)('has its button %s', (_, whyOff, disabled) => {
  draw(<PageFooter main={main} whyOff={whyOff} />);
  expect(screen.getByRole('button').getAttribute('aria-disabled')).toBe(disabled);
  expect(screen.queryByText('Choose a size first.') !== null).toBe(whyOff !== false);
});

// Times count from start. The button is on at first, goes off with a reason, and comes back at
// 3000. A tap at 3500 is 500 ms after that and is ignored; one at 4100 is 1100 ms after it and
// counts. Measured from the first tap, both would be long past.
it('is new to an impatient hand once it is on, though an answer took long', () => {
  const start = performance.now() + 10_000;
  const clock = vi.spyOn(performance, 'now');
  // Asks for the verdict before ending the tap, so that a tap isn't judged by its own end.
  const tapAfter = (ms: number) => {
    const spot = { x: 0, y: 0, at: start + ms };
    const counts = isMeant({ ...spot, touched: screen.getByRole('button') });
    endTap(spot);
    return counts;
  };
  const { rerender } = draw(<PageFooter main={{ ...main, text: 'Next' }} />);
  tapAfter(0);
  rerender(onPhone(<PageFooter main={main} whyOff="One moment, please." />));
  clock.mockReturnValue(start + 3000);
  rerender(onPhone(<PageFooter main={main} />));
  expect(tapAfter(3500)).toBe(false);
  expect(tapAfter(4100)).toBe(true);
});
