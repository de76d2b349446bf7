import { type ComponentType, type ReactNode, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { getTestID } from '../foundation/commonUtils';
import { useButtonPress } from './debounce';

/** A colour at rest or on its way to that of a pressed button. */
export type ButtonColor = string | Animated.AnimatedInterpolation<string>;

export type ButtonProps = {
  onPress?: () => void;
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
  testID?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
};

type Colors = { color: ButtonColor; altColor: ButtonColor };
type ContainerProps = { color: ButtonColor; children: ReactNode };

const between = (progress: Animated.Value, from: string | null | undefined, to: string | null | undefined) =>
  progress.interpolate({ inputRange: [0, 1], outputRange: [from || colors.red, to || colors.red] });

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
    const { disabled = false, selected = false, duration = 100, testID, accessibilityLabel, children } = props;
    const press = useButtonPress(props.onPress);
    const progress = useRef(new Animated.Value(0)).current;
    // The colours of the first drawing stay; only being disabled or selected changes them later.
    const [moving] = useState(() => ({
      color: between(progress, color, pressedColor),
      altColor: between(progress, altColor, pressedAltColor),
    }));

    const moveTo = (toValue: number) =>
      Animated.timing(progress, { toValue, duration, useNativeDriver: false }).start();
    const shown: Colors = {
      color: disabled ? disabledColor : selected ? selectedColor : moving.color,
      altColor: disabled ? disabledColor : moving.altColor,
    };

    return (
      <Container {...props} color={shown.color}>
        <Pressable
          style={styles.fill}
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          accessibilityState={{ disabled, selected }}
          disabled={disabled}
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

const styles = StyleSheet.create({ fill: { flex: 1, alignSelf: 'stretch' } });
