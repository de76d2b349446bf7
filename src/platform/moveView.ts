import type { View } from 'react-native';

/** Moves and turns a view by a 4 by 4 matrix, row by row, without drawing it anew. */
export const moveView = (view: View, matrix: readonly number[], zIndex: number) =>
  view.setNativeProps({ style: { transform: [{ matrix: [...matrix] }], zIndex } });
