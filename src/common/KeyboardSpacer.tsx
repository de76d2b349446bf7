import { useEffect, useRef, useState } from 'react';
import { LayoutAnimation, View } from 'react-native';
import { onKeyboardHide, onKeyboardShow } from '../platform/keyboard';
import { phone } from '../platform/phone';

type Props = { offset?: number; onKeyboardChange?: (height: number) => void };

/** As tall as the keyboard, on an iPhone: Android makes room by itself. */
export function KeyboardSpacer({ offset = 0, onKeyboardChange }: Props) {
  const [height, setHeight] = useState(0);
  const tell = useRef(onKeyboardChange);
  useEffect(() => {
    tell.current = onKeyboardChange;
  });

  useEffect(() => {
    let known = 0;
    const change = (covered: number) => {
      const next = Math.max(covered - offset, 0);
      if (next === known) return;
      known = next;
      if (phone.os === 'ios') LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      setHeight(next);
      tell.current?.(next);
    };
    const shows = onKeyboardShow(change);
    const hides = onKeyboardHide(() => change(0));
    return () => {
      shows.remove();
      hides.remove();
    };
  }, [offset]);

  return phone.os === 'ios' ? <View style={{ paddingBottom: height }} /> : null;
}
