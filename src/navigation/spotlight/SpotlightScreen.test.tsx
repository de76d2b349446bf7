import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { logEvent } from '../../platform/phoneAnalytics';
import { getStructuredMessagesSuccessAction } from '../../state/actions/appStart';
import { startStore } from '../../state/store.testing';
import { drawScreen } from '../drawScreen.testing';
import { createTestNavigation } from '../engine/screen.testing';
import { SpotlightScreen } from './SpotlightScreen';

vi.mock('../../platform/phoneAnalytics', { spy: true });

function openSpotlight(count: number) {
  const store = startStore();
  const messages = Array.from({ length: count }, (_, index) => ({ messageId: `m${index}`, title: `News ${index}` }));
  store.dispatch(getStructuredMessagesSuccessAction({ messages }));
  const { navigation } = createTestNavigation();
  drawScreen(store, <SpotlightScreen navigation={navigation} />);
  return { dispatched: store.dispatched, navigation };
}

const buttons = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

/** A browser without layout scrolls nowhere by itself. */
function settleOn(slide: number) {
  const slides = document.querySelector('[style*="scroll-snap-type"]');
}
