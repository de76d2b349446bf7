import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, type ImageSourcePropType, Pressable, StyleSheet, View } from 'react-native';
import { FadingView } from '#/common/pictures/FadingView';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getRoomHeight } from '#/foundation/layout';
import { cardRadius, pillRadius, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { hasNativeDriver } from '#/platform/animation';

const PLAY_MS = 2200;
/** What the logo, the captions in two lines and the way in need. */
const OTHERS_HEIGHT = 404;
const getPictureHeight = () => Math.max(120, Math.min(360, getRoomHeight() - OTHERS_HEIGHT));

/** Comes nearer with a nod, and stands. Turned, it must still fill its frame. */
const nod = (progress: Animated.Value) => [
  { scale: progress.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1.35, 1.1, 1] }) },
  { rotate: progress.interpolate({ inputRange: [0, 0.25, 0.5, 1], outputRange: ['0deg', '-5deg', '4deg', '0deg'] }) },
];

type Props = { picture: ImageSourcePropType; text: string; isPlaying: boolean };

/** What the app is good for: a picture that moves once while its page is in the middle, and again when asked. */
export function OnboardingPage({ picture, text, isPlaying }: Props) {
  const progress = useRef(new Animated.Value(1)).current;
  const [hasEnded, setHasEnded] = useState(false);
  const [plays, setPlays] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each count is a play of its own
  useEffect(() => {
    setHasEnded(false);
    if (!isPlaying) return;
    progress.setValue(0);
    const movement = Animated.timing(progress, {
      toValue: 1,
      duration: PLAY_MS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    });
    movement.start(({ finished }) => finished && setHasEnded(true));
    return () => {
      movement.stop();
      progress.setValue(1);
    };
  }, [isPlaying, plays, progress]);

  return (
    <View style={styles.page}>
      <View style={[styles.frame, { height: getPictureHeight() }]}>
        <Animated.Image
          source={picture}
          style={[styles.picture, { transform: nod(progress) }]}
          resizeMode="cover"
          aria-hidden
        />
        <FadingView isVisible={hasEnded} duration={300} style={styles.replay}>
          <Pressable
            style={styles.touch}
            accessibilityRole="button"
            accessibilityLabel="Play again"
            onPress={() => setPlays(plays + 1)}
          >
            <View style={styles.circle}>
              <Icon name="refresh" size={18} color={colors.white} />
            </View>
          </Pressable>
        </FadingView>
      </View>
      <Text style={styles.caption}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.concrete },
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
  replay: { position: 'absolute', right: 4, bottom: 4 },
  touch: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  circle: { padding: 7, borderRadius: pillRadius, backgroundColor: colors.semiTransparent },
  caption: { ...textStyles.title, paddingVertical: 18, paddingHorizontal: 16, textAlign: 'center' },
});
