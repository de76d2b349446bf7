import type { ViewProps } from 'react-native';

/** A press on it doesn't take the focus from a field, and a wheel that turns above it means the page. */
export const shield = (onWheel: () => void): ViewProps => {
  const view: ViewProps & Record<'onMouseDown' | 'onWheel', (event: Event) => void> = {
    onMouseDown: event => event.preventDefault(),
    onWheel,
  };
  return view;
};
