import { type ComponentProps, useState } from 'react';
import { Animated, Dimensions, Easing, StyleSheet } from 'react-native';

type MovingViewProps = Pick<ComponentProps<typeof Animated.View>, 'ref' | 'style'>;

export type Appearance = {
  /** For the view that fades, and for the one in it that comes from below the screen. Both fill their parent. */
  fade: MovingViewProps;
  rise: MovingViewProps;
  moveTo: (isShown: boolean, duration: number, hasMoved?: () => void) => void;
};

/** Brings something onto the screen and away again. Nothing that the script does meanwhile holds the movement up. */
export function useAppearance(): Appearance {
  const [appearance] = useState(() => {
    const progress = new Animated.Value(0);
    const { height } = Dimensions.get('window');
    const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
    return {
      fade: { style: [StyleSheet.absoluteFill, { opacity: progress }] },
      rise: { style: [StyleSheet.absoluteFill, { transform: [{ translateY }] }] },
      moveTo: (isShown: boolean, duration: number, hasMoved?: () => void) => {
        const easing = isShown ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic);
        const movement = Animated.timing(progress, {
          toValue: isShown ? 1 : 0,
          duration,
          easing,
          useNativeDriver: true,
        });
        movement.start(hasMoved);
      },
    };
  });
  return appearance;
}
