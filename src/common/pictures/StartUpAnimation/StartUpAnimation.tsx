/*
 * Covers the screen with the logo and a randomly picked animation while the app starts. Once
 * mounted it hides the splash screen and turns the status bar light, and it turns the bar dark
 * when it goes.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { hideSplash } from '#/platform/splash';
import { setStatusBar } from '#/platform/statusBar';
import { Logo } from '../Logo';
import { type AnimationName, VectorAnimation } from '../VectorAnimation';

const ANIMATIONS: readonly AnimationName[] = ['hoppingCup', 'hoppingSandwich', 'hoppingPump', 'hoppingStar'];

/**
 * Math.random stays below 1, so the index runs from 0 to 3; the fallback satisfies the type of an
 * indexed read.
 */
const pickAnimation = () => ANIMATIONS[Math.floor(Math.random() * ANIMATIONS.length)] ?? 'hoppingCup';

/** Takes over from the splash screen, until the app knows what to show. Each start has another of the four animations. */
export function StartUpAnimation() {
  // Passed uncalled, so React picks once at mounting and later renders keep the same drawing.
  const [animation] = useState(pickAnimation);
  useEffect(hideSplash, []);
  useEffect(() => {
    setStatusBar({ content: 'light-content' });
    return () => setStatusBar({ content: 'dark-content' });
  }, []);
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
