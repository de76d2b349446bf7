import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { pillRadius } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import { useButtonPress } from '../hooks/debounce';

/** Goes from one colour to another while its button is pressed. */
type MovingColor = {
  atRest: string;
  pressed: string;
  progress: Animated.Value;
  shown: Animated.AnimatedInterpolation<string>;
};
export type ButtonColor = string | MovingColor;

/** A button's colour as a style takes it. */
export const inStyle = (color: ButtonColor) => (typeof color === 'string' ? color : color.shown);

function move(progress: Animated.Value, from: string | null | undefined, to: string | null | undefined): MovingColor {
  const atRest = from || colors.red;
  const pressed = to || colors.red;
  const shown = progress.interpolate({ inputRange: [0, 1], outputRange: [atRest, pressed] });
  return { atRest, pressed, progress, shown };
}

export type ButtonProps = {
  onPress?: () => void;
  /** How long after a press the next one is dropped. */
  waitMs?: number;
  disabled?: boolean;
  disabledColor?: string;
  selected?: boolean;
  selectedColor?: string;
  color?: string | null;
  pressedColor?: string | null;
  altColor?: string | null;
  pressedAltColor?: string | null;
  /** Length of the press and release movements, in milliseconds. */
  duration?: number;
  /** How far beyond its edges a small button still takes touches. */
  hitSlop?: number;
  testID?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
};

type Colors = { color: ButtonColor; altColor: ButtonColor };
type ContainerProps = { color: ButtonColor; children: ReactNode };

/** Makes a button that changes colour while it is pressed, from a body and what stands in it. */
export function buttonHoc<Own extends object>(
  Container: ComponentType<Own & ContainerProps>,
  Content: ComponentType<Own & Colors & { children?: ReactNode }>,
) {
  function Button(props: Own & ButtonProps) {
    const { color = colors.red, pressedColor = colors.redDark, altColor = colors.red } = props;
    const {
      pressedAltColor = colors.redDark,
      disabledColor = colors.grayLight,
      selectedColor = colors.redDark,
    } = props;
    const { disabled = false, selected = false, duration = 100, hitSlop, testID, accessibilityLabel, children } = props;
    const press = useButtonPress(props.onPress, props.waitMs);
    const progress = useRef(new Animated.Value(0)).current;
    // The colours of the first drawing stay; only being disabled or selected changes them later.
    const [moving] = useState(() => ({
      color: move(progress, color, pressedColor),
      altColor: move(progress, altColor, pressedAltColor),
    }));

    const moveTo = (toValue: number) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: hasNativeDriver }).start();
    const shown: Colors = {
      color: disabled ? disabledColor : selected ? selectedColor : moving.color,
      altColor: disabled ? disabledColor : moving.altColor,
    };

    return (
      <Container {...props} color={shown.color}>
        <Pressable
          style={styles.touch}
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          accessibilityState={{ disabled, selected }}
          disabled={disabled}
          hitSlop={hitSlop}
          onPress={() => press()}
          onPressIn={() => moveTo(1)}
          onPressOut={() => moveTo(0)}
          testID={getTestID(testID)}
        >
          <View style={styles.fill}>
            <Content {...props} {...shown}>
              {children}
            </Content>
          </View>
        </Pressable>
      </Container>
    );
  }
  Button.displayName = `ButtonHoc(${Container.displayName ?? Container.name})`;
  return Button;
}

const styles = StyleSheet.create({
  // Seen only as the shape of a browser's ring around the focus.
  touch: { flex: 1, alignSelf: 'stretch', borderRadius: pillRadius },
  fill: { flex: 1, alignSelf: 'stretch' },
});
