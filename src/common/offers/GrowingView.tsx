/*
 * Measures its children on layout and gives the box around them that height: at once the first
 * time, animated after that.
 */
import { type ReactNode, useRef, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { noteNews } from '#/platform/secondTap';

const GROW_MS = 250;

/** Follows the height of what is in it, so that what lies around it moves instead of jumping. */
export function GrowingView({ children }: { children: ReactNode }) {
  const height = useRef(new Animated.Value(0)).current;
  const [isMeasured, setIsMeasured] = useState(false);

  function follow({ nativeEvent }: LayoutChangeEvent) {
    const toValue = nativeEvent.layout.height;
    if (isMeasured) {
      // Height is a layout property, which the native driver can't animate. The callback runs when
      // the growth ends or is cut short.
      return Animated.timing(height, { toValue, duration: GROW_MS, useNativeDriver: false }).start(noteNews);
    }
    height.setValue(toValue);
    setIsMeasured(true);
  }

  return (
    <Animated.View style={isMeasured && [styles.box, { height }]}>
      <View style={isMeasured && styles.content} onLayout={follow}>
        {children}
      </View>
    </Animated.View>
  );
}

/**
 * Out of the flow, the content keeps its natural height while the box is still smaller.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
