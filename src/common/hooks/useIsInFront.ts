import { useState } from 'react';
import type { Whereabouts } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';

/** Whether the customer sees this screen now. */
export function useIsInFront(navigation: Whereabouts) {
  const [isInFront, setIsInFront] = useState(() => navigation.isFocused());
  useNavigationEvent(navigation, 'didFocus', () => setIsInFront(true));
  useNavigationEvent(navigation, 'didBlur', () => setIsInFront(false));
  return isInFront;
}
