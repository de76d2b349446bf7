/*
 * Writes the matrix straight into the element's style, without a render; other views stay
 * untouched.
 */
import type { View } from 'react-native';

export function moveView(view: View, matrix: readonly number[], zIndex: number) {
  const element: unknown = view;
  if (!(element instanceof HTMLElement)) return;
  element.style.transform = `matrix3d(${matrix.join(',')})`;
  element.style.zIndex = String(zIndex);
}
