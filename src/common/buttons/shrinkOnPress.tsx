/*
 * Shrinks an area on a spring while a colour changes on a timing of its own. `useShrinkAnimation`
 * hands out styles and handlers for a caller to place, and `ShrinkOnPressWrapper` draws the whole
 * area itself. Both run two values side by side, a scale that rests at 1 and a colour progress
 * that rests at 0.
 */
import { type ReactNode, useRef } from 'react';
import { Animated, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { hasNativeDriver } from '#/platform/animation';
import type { ButtonColor } from './buttonHoc';

/**
 * Shares of the full size: 200 points of a card become 178, and 200 of a wrapper 192.
 */
const CARD_SCALE = 0.89;
const WRAPPER_SCALE = 0.96;
const COLOR_MS = 100;

/**
 * `atRest` counts at the first drawing; the ref then keeps the same value, so a movement goes on
 * through redraws.
 */
function useProgress(atRest: number) {
  const value = useRef(new Animated.Value(atRest)).current;
  return {
    value,
    spring: (toValue: number) => Animated.spring(value, { toValue, useNativeDriver: hasNativeDriver }).start(),
    // Without a `duration` this takes the default of `Animated`, as the arrow's tint does.
    turn: (toValue: number, duration?: number) =>
      Animated.timing(value, { toValue, duration, useNativeDriver: hasNativeDriver }).start(),
  };
}

/** Lets a card give way under the finger, while the arrow in it turns red. */
export function useShrinkAnimation(isEnabled = true) {
  const scale = useProgress(1);
  const tint = useProgress(0);
  const [atRest, pressed] = [colors.boulder, colors.red];
  // Has the shape of the moving colours in `buttonHoc`, so it fits wherever a `ButtonColor` is
  // taken.
  const arrowTintColor: ButtonColor = {
    atRest,
    pressed,
    progress: tint.value,
    shown: tint.value.interpolate({ inputRange: [0, 1], outputRange: [atRest, pressed] }),
  };

  // Called while drawing, and gives back the handler that moves both values later.
  const moveTo = (size: number, redness: number) => () => {
    if (!isEnabled) return;
    scale.spring(size);
    tint.turn(redness);
  };
  return {
    scaleStyle: { transform: [{ scale: scale.value }] },
    onPressIn: moveTo(CARD_SCALE, 1),
    onPressOut: moveTo(1, 0),
    arrowTintColor,
  };
}

type Props = {
  onPress: () => void;
  /**
   * When false, the press handlers don't run either, so the area keeps its size and ground.
   */
  isTappable?: boolean;
  color?: string;
  pressedColor?: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
  children: ReactNode;
};

/** A large area to press, which shrinks a little and changes its ground. */
export function ShrinkOnPressWrapper(props: Props) {
  const { onPress, isTappable = true, color = colors.white, pressedColor = colors.separator, style } = props;
  const scale = useProgress(1);
  const pressed = useProgress(0);
  // Made again at each drawing, so a new `color` shows, unlike in a `buttonHoc` button.
  const backgroundColor = pressed.value.interpolate({ inputRange: [0, 1], outputRange: [color, pressedColor] });

  const moveTo = (size: number, darkness: number) => () => {
    scale.spring(size);
    pressed.turn(darkness, COLOR_MS);
  };
  // The ground and the scale come after `style`, so a `transform` given there is replaced.
  return (
    <Animated.View style={[style, { backgroundColor, transform: [{ scale: scale.value }] }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={props.accessibilityLabel}
        disabled={!isTappable}
        onPress={onPress}
        onPressIn={moveTo(WRAPPER_SCALE, 1)}
        onPressOut={moveTo(1, 0)}
        testID={props.testID}
      >
        {props.children}
      </Pressable>
    </Animated.View>
  );
}
