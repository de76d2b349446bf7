import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { LoadingCircle } from '../../common/LoadingCircle';
import { useChange } from '../../common/useChange';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { hasNativeDriver } from '../../platform/animation';
import { useAppSelector } from '../../state/hooks';
import type { LoadingState } from '../../state/reducers/loading';

const FADE_MS = 300;

/** The one sign that the whole app is busy. While it is shown nothing below can be touched. */
export function UnconnectedLoadingDisplay(props: LoadingState) {
  const { isActive, messageAbove, messageAboveStyle, messageBelow, messageBelowStyle } = props;
  const { semiClearBackground, loadingViewStyle } = props;
  const appearValue = useRef(new Animated.Value(isActive ? 1 : 0)).current;
  // The circle zooms in when it comes, and shrinks when it goes.
  const [hiddenScale, setHiddenScale] = useState(isActive ? 1.1 : 0.9);
  useChange(isActive, shown => setHiddenScale(shown ? 1.1 : 0.9));

  useEffect(() => {
    const toValue = isActive ? 1 : 0;
    const fade = Animated.timing(appearValue, { toValue, duration: FADE_MS, useNativeDriver: hasNativeDriver });
    fade.start();
    return fade.stop;
  }, [appearValue, isActive]);

  const scale = appearValue.interpolate({ inputRange: [0, 1], outputRange: [hiddenScale, 1] });
  const appearing = { opacity: appearValue, transform: [{ scale }] };
  return (
    <View
      style={[StyleSheet.absoluteFill, styles.layer]}
      pointerEvents={isActive ? 'auto' : 'none'}
      aria-hidden={!isActive}
      testID={isActive ? 'loading_overlay' : undefined}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          semiClearBackground ? styles.veil : styles.sheet,
          { opacity: semiClearBackground ? Animated.multiply(appearValue, 0.4) : appearValue },
        ]}
      />
      {isActive && messageAbove ? <Text style={[styles.above, messageAboveStyle]}>{messageAbove}</Text> : null}
      <Animated.View style={[appearing, loadingViewStyle]}>
        <LoadingCircle />
      </Animated.View>
      <Animated.View style={appearing}>
        <Text style={[styles.below, messageBelowStyle]}>{messageBelow}</Text>
      </Animated.View>
    </View>
  );
}

export const LoadingDisplay = () => <UnconnectedLoadingDisplay {...useAppSelector(state => state.loading)} />;

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  sheet: { backgroundColor: colors.concrete },
  veil: { backgroundColor: colors.black },
  above: {
    ...font(Weights.Bold),
    fontSize: 30,
    lineHeight: 34,
    letterSpacing: 0,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
  below: {
    ...font(),
    width: 200,
    marginTop: 15,
    fontSize: 16,
    lineHeight: 23,
    color: colors.heavyMetal,
    textAlign: 'center',
  },
});
