import type { ViewProps } from 'react-native';

/** A press on the shield leaves the focus in its field, and a wheel that turns above it is meant for the page. */
export const shield = (onWheel: () => void): ViewProps => {
  const view: ViewProps & Record<'onMouseDown' | 'onWheel', (event: Event) => void> = {
    onMouseDown: event => event.preventDefault(),
    onWheel,
  };
  return view;
};
