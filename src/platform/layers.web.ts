import type { ViewProps, ViewStyle } from 'react-native';

const inert = { pointerEvents: 'none', inert: true } as const;
const invisible = { opacity: 1, visibility: 'hidden' } as const;

/** Keeps the keyboard away too, which in a browser reaches whatever stands in the page. */
export const outOfReach: ViewProps = inert;
export const unseen: ViewStyle = invisible;
