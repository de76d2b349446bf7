import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, type Text, type View } from 'react-native';

/** Leads a screen reader to the heading of what has come. */
export function useHeadingFocus(isHere: boolean) {
  const heading = useRef<Text>(null);
  useEffect(() => {
    if (isHere && heading.current) AccessibilityInfo.sendAccessibilityEvent(heading.current, 'focus');
  }, [isHere]);
  return heading;
}

export function usePageFocus(isHere: boolean) {
  const page: RefObject<View | null> | undefined = undefined;
  return { page, heading: useHeadingFocus(isHere) };
}
