import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { onKeyboardMove } from '#/platform/keyboard';
import { phone } from '#/platform/phone';

type Props = { offset?: number; onKeyboardChange?: (height: number) => void };

/** As tall as the keyboard, on an iPhone: on Android the whole app ends above it. */
export function KeyboardSpacer({ offset = 0, onKeyboardChange }: Props) {
  const [height, setHeight] = useState(0);
  const tell = useEffectEvent((taken: number) => onKeyboardChange?.(taken));

  useEffect(() => {
    let known = 0;
    const moves = onKeyboardMove((covered, goAlong) => {
      const next = Math.max(covered - offset, 0);
      if (next === known) return;
      known = next;
      if (phone.os === 'ios') goAlong();
      setHeight(next);
      tell(next);
    });
    return () => {
      moves.remove();
      // The keyboard goes along with a page that is hidden.
      setHeight(0);
    };
  }, [offset]);

  return phone.os === 'ios' ? <View style={{ paddingBottom: height }} /> : null;
}
