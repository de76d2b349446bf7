/*
 * Checks that a tap meant for the redeem button can't also answer the question that takes its
 * place.
 */
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { endTap, isMeant } from '#/platform/secondTap';
import { InStoreOnlyRedemption } from './footers';
import { InViewConfirmationContent } from './InViewConfirmationContent';

/**
 * Moves on by ten seconds before a test, far from earlier taps.
 */
let start = performance.now();
beforeEach(() => {
  start += 10_000;
});

it('isn’t answered by a second tap on what asked, however late it comes', () => {
  const clock = vi.spyOn(performance, 'now');
  const tapAfter = (ms: number, name: string) => {
    const spot = { x: 0, y: 0, at: start + ms };
    const counts = isMeant({ ...spot, touched: screen.getByRole('button', { name }) });
    endTap(spot);
    return counts;
  };
  // The question appears at 900 ms. A tap at 1100, just 200 later, doesn't count; one at 1950
  // does.
  const { rerender } = render(<InStoreOnlyRedemption onRedeemInStorePress={() => {}} />);
  tapAfter(0, 'Redeem In-Store');
  clock.mockReturnValue(start + 900);
  rerender(<InViewConfirmationContent onYesPress={() => {}} onNoPress={() => {}} />);
  expect(tapAfter(1100, 'Yes')).toBe(false);
  expect(tapAfter(1950, 'Yes')).toBe(true);
});
