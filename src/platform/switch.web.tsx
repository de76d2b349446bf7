/*
 * Gives the browser a switch that looks like the one of the phone in `phone.os`: a drawn pill for
 * iOS, else the framework's own `Switch`. Both show the `value` they are given and report a press
 * through `onValueChange`, so they change only when the caller passes a new value.
 */
import { useEffect, useRef } from 'react';
import { Animated, Pressable, StyleSheet, Switch, type SwitchProps } from 'react-native';
import { hasNativeDriver } from './animation';
import { phone } from './phone';

const WIDTH = 42;
const HEIGHT = 26;
const EDGE = 2;

/** An iPhone's own, which a browser doesn't have. */
function PillSwitch(props: SwitchProps) {
  const { value = false, disabled = false, onValueChange, trackColor, ios_backgroundColor } = props;
  const { accessibilityLabel, style, testID } = props;
  const place = useRef(new Animated.Value(value ? 1 : 0)).current;
  // Follows `value` and not the press: if the caller keeps the old value, the thumb stays where it
  // is.
  useEffect(() => {
    Animated.timing(place, { toValue: value ? 1 : 0, duration: 180, useNativeDriver: hasNativeDriver }).start();
  }, [place, value]);

  // The thumb is 22 wide and starts 2 from the left. Moved by 42 - 26 = 16 it ends at 40, which
  // leaves the same 2 on the right.
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, WIDTH - HEIGHT] });
  const on = trackColor?.true ?? undefined;
  return (
    <Pressable
      role="switch"
      aria-checked={value}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
      style={[styles.track, { backgroundColor: value ? on : ios_backgroundColor }, disabled && styles.disabled, style]}
      testID={testID}
    >
      <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
    </Pressable>
  );
}

const thumb = { activeThumbColor: '#ffffff' };

/**
 * The thumb's colour comes after the caller's props and wins over them, while the caller's style
 * comes last and wins over the one here.
 */
const BarSwitch = ({ style, ...props }: SwitchProps) => (
  <Switch {...props} {...thumb} style={[styles.bar, props.disabled && styles.disabled, style]} />
);

export const PhoneSwitch = phone.os === 'ios' ? PillSwitch : BarSwitch;

const styles = StyleSheet.create({
  bar: { marginLeft: 8 },
  disabled: { opacity: 0.5 },
  track: { width: WIDTH, height: HEIGHT, marginLeft: 8, padding: EDGE, borderRadius: HEIGHT / 2 },
  thumb: {
    width: HEIGHT - 2 * EDGE,
    height: HEIGHT - 2 * EDGE,
    borderRadius: HEIGHT / 2,
    backgroundColor: '#ffffff',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.25)',
  },
});
