import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { Logo } from '../Logo';
import { type AnimationName, VectorAnimation } from '../VectorAnimation';

const ANIMATIONS: readonly AnimationName[] = ['hoppingCup', 'hoppingSandwich', 'hoppingPump', 'hoppingStar'];

const pickAnimation = () => ANIMATIONS[Math.floor(Math.random() * ANIMATIONS.length)] ?? 'hoppingCup';

/** Covers the app in red until it knows what to show. Each start has another of the four animations. */
export function StartUpAnimation() {
  const [animation] = useState(pickAnimation);
  return (
    <View style={styles.cover} accessibilityRole="progressbar" accessibilityLabel="Ruvo is starting">
      <Logo height={60} color={colors.white} />
      <View style={styles.animation}>
        <VectorAnimation name={animation} size={100} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.splashScreenRed,
  },
  animation: { marginTop: 10 },
});
