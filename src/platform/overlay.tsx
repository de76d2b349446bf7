import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasNativeDriver } from './animation';
import { onHardwareBack } from './hardwareBack';
import { coverFields } from './keyboard';
import { noteNews } from './secondTap';
import { Window } from './window';

type Props = {
  isOpen: boolean;
  onClose: () => void;
  accessibilityLabel: string;
  /** A sheet rises from the bottom edge, a dialog appears in the middle. */
  place?: 'bottom' | 'middle';
  children: ReactNode;
};

/** Further than any of these sheets is high. */
const TRAVEL = 480;

/** Ends what stands at the bottom edge: as high as the phone's own gesture line or buttons. */
export const BottomEdge = () => <View style={{ height: useSafeAreaInsets().bottom }} />;

/** The ground of what a phone shows by itself above an app: its sheets and choosers. */
export function Overlay({ isOpen, onClose, accessibilityLabel, place = 'bottom', children }: Props) {
  const shown = useRef(new Animated.Value(0)).current;
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const movement = Animated.timing(shown, {
      toValue: isOpen ? 1 : 0,
      duration: isOpen ? 250 : 200,
      useNativeDriver: hasNativeDriver,
    });
    movement.start(({ finished }) => {
      if (finished && isOpen) noteNews();
      else if (finished) setIsDrawn(false);
    });
    return movement.stop;
  }, [isOpen, shown]);

  useEffect(() => {
    if (isOpen) coverFields();
  }, [isOpen]);

  useEffect(() => {
    if (!isOpen) return;
    const back = onHardwareBack(() => {
      onClose();
      return true;
    });
    return back.remove;
  }, [isOpen, onClose]);

  if (!isDrawn) return null;
  const rise = { transform: [{ translateY: shown.interpolate({ inputRange: [0, 1], outputRange: [TRAVEL, 0] }) }] };
  return (
    <Window
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => isOpen && onClose()}
      accessibilityLabel={accessibilityLabel}
    >
      {/* The window reaches further down than the app. */}
      <SafeAreaProvider>
        <View style={[styles.layer, styles[place]]} pointerEvents={isOpen ? 'box-none' : 'none'}>
          <Animated.View style={place === 'bottom' ? rise : { opacity: shown }}>{children}</Animated.View>
          {/* Drawn beneath the rest, but after it: the keyboard begins with what comes first, and has its own way out. */}
          <Animated.View style={[StyleSheet.absoluteFill, styles.dim, { opacity: shown }]}>
            <Pressable
              style={styles.layer}
              tabIndex={-1}
              accessibilityRole="button"
              accessibilityLabel="Close"
              onPress={onClose}
            />
          </Animated.View>
        </View>
      </SafeAreaProvider>
    </Window>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1 },
  dim: { zIndex: -1, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  bottom: { justifyContent: 'flex-end' },
  middle: { justifyContent: 'center', alignItems: 'center' },
});
