import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { getDeviceWidth } from '#/foundation/layout';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { getStructuredMessagesAction, getStructuredMessagesSuccessAction } from '#/state/actions/session/appStart';
import { startStore } from '#/state/store.testing';
import { drawScreen, press } from '../drawScreen.testing';
import { SpotlightScreen } from './SpotlightScreen';

vi.mock('#/platform/phoneAnalytics', { spy: true });

const FRAME_MS = 16;

afterEach(() => vi.useRealTimers());

function openSpotlight(count: number) {
  const store = startStore();
  const messages = Array.from({ length: count }, (_, place) => ({ messageId: `m${place}`, title: `News ${place}` }));
  store.dispatch(getStructuredMessagesSuccessAction({ messages }));
  const { container } = drawScreen(store, <SpotlightScreen navigation={createTestNavigation().navigation} />);
  return { ...store, container };
}

const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

/** What a finger does; nothing has a size here, so nothing scrolls by itself. The browser's list hears one move a frame. */
function swipeTo(container: HTMLElement, slide: number) {
  vi.advanceTimersByTime(FRAME_MS);
  const slides = container.querySelector('[style*="scroll-snap-type"]');
  if (slides) fireEvent.scroll(slides, { target: { scrollLeft: slide * getDeviceWidth() } });
}

it('offers on each of three slides what leads on from it', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const { container } = openSpotlight(3);
  const offered = [0, 1, 2].map(slide => {
    swipeTo(container, slide);
    return buttons();
  });
  expect(offered).toEqual([['Next'], ['Previous', 'Next'], ['Got it!']]);
});

it('is left by "Got it!", which tells the slide', () => {
  const { dispatched } = openSpotlight(1);
  press('Got it!');
  expect(dispatched.at(-1)).toMatchObject({ type: 'BACK' });
  expect(logEvent).toHaveBeenLastCalledWith(
    'component_tap',
    expect.objectContaining({ component_label: 'Got it!', component_container_label: '0' }),
  );
});

it('waits while the messages load', () => {
  const { dispatch } = openSpotlight(1);
  expect(buttons()).toEqual(['Got it!']);
  act(() => void dispatch(getStructuredMessagesAction()));
  expect(screen.queryByRole('progressbar')).not.toBeNull();
});
