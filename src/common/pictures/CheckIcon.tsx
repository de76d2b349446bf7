/*
 * Draws a box whose tick fades and swells in when selected and goes back out when not. One
 * animated value between 0 and 1 drives both opacity and scale, so they can't drift apart.
 */
import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { innerRadius } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import { Icon } from './Icon';

const TICK_MS = 234;
const UNTICK_MS = 134;

type Props = { isSelected?: boolean; style?: StyleProp<ViewStyle>; testID?: string };

/** Shows whether something is ticked. Its owner has the touch area and the name. */
export function CheckIcon({ isSelected = false, style, testID = 'checkbox' }: Props) {
  // Starts at its goal, so a box that is ticked from the beginning doesn't play the movement on
  // mount.
  const ticked = useRef(new Animated.Value(isSelected ? 1 : 0)).current;
  useEffect(() => {
    const movement = Animated.timing(ticked, {
      toValue: isSelected ? 1 : 0,
      duration: isSelected ? TICK_MS : UNTICK_MS,
      useNativeDriver: hasNativeDriver,
    });
    movement.start();
    // A quick second tap stops the running movement, and the next one sets out from wherever the
    // value stands.
    return movement.stop;
  }, [isSelected, ticked]);

  // Grows past full size and settles: 0.35 gives 0.86, 0.7 gives 1.12, 1 gives 1. Unticking runs
  // the same way backwards.
  const scale = ticked.interpolate({ inputRange: [0, 0.7, 1], outputRange: [0.6, 1.12, 1] });
  return (
    <View style={[styles.box, style]} testID={getTestID(isSelected ? `${testID}_selected` : testID)}>
      <Animated.View style={[styles.tick, { opacity: ticked, transform: [{ scale }] }]}>
        <Icon name="check" size={16} color={colors.white} strokeWidth={3} />
      </Animated.View>
    </View>
  );
}

/**
 * Shared by box and tick: the border counts towards the width, so the centred tick covers it too.
 */
const BOX = 24;

const styles = StyleSheet.create({
  box: {
    width: BOX,
    height: BOX,
    borderRadius: innerRadius,
    borderWidth: 1.5,
    borderColor: colors.boulder,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  tick: {
    width: BOX,
    height: BOX,
    borderRadius: innerRadius,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
  },
});
