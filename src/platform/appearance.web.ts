import { createRef, type RefObject, useState } from 'react';
import { StyleSheet, type View } from 'react-native';
import type { Appearance } from './appearance';

const BELOW = '100%';

/** A transition starts from where the view stands, also in the middle of another one. */
function glide({ current }: RefObject<View | null>, end: Partial<CSSStyleDeclaration>, duration: number) {
  const element: unknown = current;
  if (!(element instanceof HTMLElement)) return;
  // A view that was never drawn would have nowhere to start from.
  element.getBoundingClientRect();
  element.style.transition = `${duration}ms ${end.opacity === '0' ? 'ease-in' : 'ease-out'}`;
  Object.assign(element.style, end);
}

/** Left to the browser's own animations, which go on beside the script. */
export function useAppearance(): Appearance {
  const [appearance] = useState(() => {
    const [fading, rising] = [createRef<View>(), createRef<View>()];
    return {
      fade: { ref: fading, style: [StyleSheet.absoluteFill, { opacity: 0 }] },
      rise: { ref: rising, style: [StyleSheet.absoluteFill, { transform: `translateY(${BELOW})` }] },
      moveTo: (isShown: boolean, duration: number, hasMoved?: () => void) => {
        glide(fading, { opacity: isShown ? '1' : '0' }, duration);
        glide(rising, { transform: `translateY(${isShown ? '0' : BELOW})` }, duration);
        if (hasMoved) setTimeout(hasMoved, duration);
      },
    };
  });
  return appearance;
}
