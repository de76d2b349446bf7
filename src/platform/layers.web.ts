import type { ViewProps, ViewStyle } from 'react-native';

const inert = { pointerEvents: 'none', inert: true } as const;
const invisible = { opacity: 1, visibility: 'hidden' } as const;
const clip = { overflow: 'hidden', overflowX: 'clip', overflowY: 'clip' } as const;

/** Keeps the keyboard away too, which in a browser reaches whatever stands in the page. */
export const outOfReach: ViewProps = inert;
export const unseen: ViewStyle = invisible;
/** A hidden overflow can still be scrolled: a button that is pressed while its screen slides in would pull it along. */
export const clipped: ViewStyle = clip;
