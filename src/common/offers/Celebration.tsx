import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { Loop, type Pose } from '#/platform/loop';
import { Icon } from '../pictures/Icon';

/** Places in parts of the width and height, in no order that the eye could find. */
const stars = [
  { left: '12%', top: '1%', size: 16, duration: 2000 },
  { left: '74%', top: '2%', size: 11, duration: 1800 },
  { left: '6%', top: '10%', size: 14, duration: 1900 },
  { left: '88%', top: '7%', size: 18, duration: 1600 },
  { left: '15%', top: '38%', size: 10, duration: 2300 },
  { left: '92%', top: '42%', size: 12, duration: 2100 },
  { left: '3%', top: '66%', size: 18, duration: 1700 },
  { left: '82%', top: '72%', size: 10, duration: 2500 },
] as const;

const twinkle: Pose[] = [
  { at: 0, opacity: 0.2, degrees: -12 },
  { at: 0.5, opacity: 1, lift: 6, degrees: 12 },
  { at: 1, opacity: 0.2, degrees: -12 },
];

/** Twinkles behind an offer for as long as a register takes it. */
export const Celebration = () => (
  <View style={StyleSheet.absoluteFill} pointerEvents="none" aria-hidden>
    {stars.map(({ left, top, size, duration }) => (
      <Loop key={left} isSwinging poses={twinkle} duration={duration} style={[styles.star, { left, top }]}>
        <Icon name="rewards" size={size} color={colors.white} isFilled />
      </Loop>
    ))}
  </View>
);

const styles = StyleSheet.create({ star: { position: 'absolute' } });
