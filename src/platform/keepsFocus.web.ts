import type { ViewProps } from 'react-native';

const view: ViewProps & { onMouseDown: (event: Event) => void } = { onMouseDown: event => event.preventDefault() };

/** In a browser a press moves the focus before it is done, and what the field had opened would be gone by then. */
export const keepsFocus: ViewProps = view;
