import type { ViewProps, ViewStyle } from 'react-native';

/** A view that stays mounted while another is in use: no touch and no screen reader finds it. */
export const outOfReach: ViewProps = {
  pointerEvents: 'none',
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
};

/** A view that is wholly covered keeps its place and its scroll, but is not painted. */
export const unseen: ViewStyle = { opacity: 0 };

/** What reaches over the edge is neither seen nor scrolled to. */
export const clipped: ViewStyle = { overflow: 'hidden' };
