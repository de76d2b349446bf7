import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { LoadingCircle } from '#/common/faces/LoadingCircle';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { QUICK_ANSWER_MS } from '#/common/pictures/FadingView';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { hasNativeDriver } from '#/platform/animation';
import { useNews } from '#/platform/secondTap';
import { useAppSelector } from '#/state/hooks';
import { isActivation, type LoadingState } from '#/state/reducers/app/loading';
import { isUnread } from '#/state/reducers/app/modal';
import type { RootState } from '#/state/storeRef';

const FADE_MS = 300;

/**
 * What is drawn: until it has faded away, the overlay looks as it did while it was shown. After that nothing is left of it,
 * since its turning circle would keep the phone busy unseen.
 */
function useFading(state: LoadingState) {
  const { isActive } = state;
  const [look, setLook] = useState(isActive ? state : undefined);
  if (isActive && look !== state) setLook(state);

  const appearValue = useRef(new Animated.Value(isActive ? 1 : 0)).current;
  useEffect(() => {
    const way = isActive ? { toValue: 1, delay: QUICK_ANSWER_MS } : { toValue: 0 };
    const fade = Animated.timing(appearValue, { ...way, duration: FADE_MS, useNativeDriver: hasNativeDriver });
    fade.start(({ finished }) => finished && !isActive && setLook(undefined));
    return fade.stop;
  }, [appearValue, isActive]);
  return { look, appearValue };
}

/** The one sign that the whole app is busy. Nothing below can be touched from the start on; a quick answer comes before it is seen. */
export function UnconnectedLoadingDisplay({ loading }: { loading: LoadingState }) {
  const { isActive, isBackBlocked = false } = loading;
  useBlockedBack(isBackBlocked);
  useNews(isActive);
  const { look, appearValue } = useFading(loading);
  if (!look) return null;

  // The circle zooms in when it comes, and shrinks when it goes.
  const scale = appearValue.interpolate({ inputRange: [0, 1], outputRange: [isActive ? 1.1 : 0.9, 1] });
  const appearing = { opacity: appearValue, transform: [{ scale }] };
  return (
    <View
      style={[StyleSheet.absoluteFill, styles.layer]}
      pointerEvents={isActive ? 'auto' : 'none'}
      aria-hidden={!isActive}
      testID="loading_overlay"
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          look.semiClearBackground ? styles.veil : styles.sheet,
          { opacity: look.semiClearBackground ? Animated.multiply(appearValue, 0.4) : appearValue },
        ]}
      />
      {isActive && look.messageAbove ? (
        <Animated.View style={{ opacity: appearValue }}>
          <Text style={[styles.above, look.messageAboveStyle]}>{look.messageAbove}</Text>
        </Animated.View>
      ) : null}
      <Animated.View style={[appearing, look.loadingViewStyle]}>
        <LoadingCircle />
      </Animated.View>
      <Animated.View style={appearing}>
        <Text style={[styles.below, look.messageBelowStyle]}>{look.messageBelow}</Text>
      </Animated.View>
    </View>
  );
}

const hidden: LoadingState = { isActive: false };

/**
 * The overlay never covers a dialog that waits to be read: it comes back afterwards if something still loads. Only a pump that is
 * being switched on covers even that.
 */
const findLoading = ({ loading, modal }: RootState) => (isUnread(modal) && !isActivation(loading) ? hidden : loading);

export const LoadingDisplay = () => <UnconnectedLoadingDisplay loading={useAppSelector(findLoading)} />;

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
    ...textStyles.body,
    width: 200,
    marginTop: 15,
    textAlign: 'center',
  },
});
