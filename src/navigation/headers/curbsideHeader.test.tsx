import { fireEvent, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { logEvent } from '#/platform/phoneAnalytics';
import { createTestNavigation } from '#/router/screen.testing';
import { startStore } from '#/state/store.testing';
import { drawScreen, press } from '../drawScreen.testing';
import { curbsideHeader } from './curbsideHeader';

vi.mock('#/platform/phoneAnalytics');

beforeEach(() => vi.clearAllMocks());

/** The header above one of the steps of a check-in. */
function drawHeader(step: number) {
  const store = startStore();
  const { navigation } = createTestNavigation();
  const { headerLeft, headerRight } = curbsideHeader({
    navigation: { ...navigation, state: { ...navigation.state, index: step } },
  });
  drawScreen(
    store,
    <>
      {headerLeft}
      {headerRight}
    </>,
  );
  return store.dispatched;
}

it.each([
  [0, []],
  [1, [{ type: 'BACK' }]],
])('goes back from step %i only to one before it', (step, actions) => {
  const dispatched = drawHeader(step);
  fireEvent.click(screen.getByRole('button', { name: 'Back', hidden: true }));
  expect(dispatched).toMatchObject(actions);
});

it('records the way back', () => {
  drawHeader(1);
  expect(logEvent).not.toHaveBeenCalled();
  press('Back');
  expect(logEvent).toHaveBeenCalledExactlyOnceWith(
    'component_tap',
    expect.objectContaining({ component_label: 'back' }),
  );
});

it('closes the whole check-in at once', () => {
  const dispatched = drawHeader(1);
  press('Close');
  expect(dispatched).toEqual([{ type: 'GO_BACK_TO_ROUTE', routeName: 'HomeRoot' }]);
});
