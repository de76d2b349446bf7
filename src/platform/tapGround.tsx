import { type ReactNode, useEffect } from 'react';
import { AccessibilityInfo, type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { endScroll, endTap, isMeant } from './secondTap';

/** VoiceOver touches in place of a finger, once it has read what is there. */
let isReadAloud = false;

/** On an iPhone. What stands on its keyboard has a page of its own, which begins there. */
type Screen = { screenX?: number; screenY?: number };

function momentOf({ nativeEvent }: GestureResponderEvent) {
  const { pageX, pageY, screenX = pageX, screenY = pageY, timestamp }: typeof nativeEvent & Screen = nativeEvent;
  return { x: screenX, y: screenY, at: timestamp };
}

/** Whoever takes a touch before all others keeps it from the button that it meets. */
const takesTouch = (event: GestureResponderEvent) =>
  !isReadAloud && !isMeant({ ...momentOf(event), touched: event.target });

/** Holds all that can be tapped, windows above the app's own too, and keeps a second tap from what has just come. */
export function TapGround({ children }: { children: ReactNode }) {
  useEffect(() => {
    const note = (isOn: boolean) => {
      isReadAloud = isOn;
    };
    AccessibilityInfo.isScreenReaderEnabled().then(note);
    const change = AccessibilityInfo.addEventListener('screenReaderChanged', note);
    return () => change.remove();
  }, []);
  return (
    <View
      style={styles.ground}
      onStartShouldSetResponderCapture={takesTouch}
      onTouchEnd={event => endTap(momentOf(event))}
      // Android's lists take a finger that scrolls away from everybody else.
      onTouchCancel={endScroll}
    >
      {children}
    </View>
  );
}

// Without a native view of its own it takes nothing from lists and fields, which a phone moves and opens by itself.
const styles = StyleSheet.create({ ground: { display: 'contents' } });
