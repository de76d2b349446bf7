/*
 * Draws an info mark and, once it is pressed, a window over the whole screen with a bubble placed
 * by the mark's measured position. That position is the only state: while it is set the bubble is
 * open, and unsetting it closes the bubble. The press on the ground, the window's own close
 * request, the hardware back button and the content itself all end there.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { SafeAreaProvider, SafeAreaView } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { getDeviceWidth, toolTipWidth } from '#/foundation/layout';
import { innerRadius, sideMargin, touchSize } from '#/foundation/scale';
import { onHardwareBack } from '#/platform/hardwareBack';
import { Window } from '#/platform/window';
import { Icon } from '../pictures/Icon';

/**
 * Side of a square turned by 45 degrees. The box above the bubble cuts it off at half its height,
 * so just the upper half shows, as a point.
 */
const ARROW = 12;

type Props = {
  /** What the mark is called that opens it. */
  name: string;
  /**
   * Gets the function that closes the bubble, for a button or a link inside it.
   */
  renderContent: (close: () => void) => ReactNode;
};

/** An info mark, and the bubble below it that tells more until the customer touches anything. */
export function Tooltip({ name, renderContent }: Props) {
  const mark = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number; middle: number }>();
  const close = () => setPlace(undefined);
  const isOpen = place !== undefined;

  // Listens for the back button only while the bubble is open; the returned remove ends that on
  // closing or unmounting.
  useEffect(() => {
    if (!isOpen) return;
    return onHardwareBack(() => {
      setPlace(undefined);
      return true;
    }).remove;
  }, [isOpen]);

  // Measured anew at each press, since the page may have scrolled. A mark of 40 by 40 at x 100 and
  // y 200 gives top 240 and middle 120, so the arrow starts at 114 and the box above the bubble is
  // 246 high.
  const open = () =>
    mark.current?.measureInWindow((x, y, width, height) => setPlace({ top: y + height, middle: x + width / 2 }));
  // The largest left margin that keeps the bubble off the right edge. Say the device is 390 wide,
  // the bubble 300 and the side margin 20: farthest is 70. A mark with its middle at 350 asks for
  // 310 and gets 70; one at 30 asks for -10 and gets 20.
  const farthest = getDeviceWidth() - toolTipWidth.width - sideMargin;

  return (
    <>
      <Pressable
        ref={mark}
        style={styles.mark}
        accessibilityRole="button"
        accessibilityLabel={`About ${name}`}
        onPress={open}
      >
        <Icon name="info" size={18} color={colors.gray} />
      </Pressable>
      {place && (
        <Window transparent statusBarTranslucent animationType="fade" onRequestClose={close} accessibilityLabel={name}>
          <SafeAreaProvider>
            <Pressable style={styles.ground} accessibilityRole="button" accessibilityLabel="Close" onPress={close} />
            <SafeAreaView style={styles.layer} edges={{ bottom: 'maximum' }} pointerEvents="box-none">
              <View style={[styles.above, { flexBasis: place.top + ARROW / 2 }]} pointerEvents="none">
                <View style={[styles.arrow, { top: place.top, left: place.middle - ARROW / 2 }]} />
              </View>
              <View
                style={[styles.bubble, { marginLeft: Math.max(sideMargin, Math.min(place.middle - 40, farthest)) }]}
              >
                {renderContent(close)}
              </View>
            </SafeAreaView>
          </SafeAreaProvider>
        </Window>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // No taller in its line than the words beside it.
  mark: {
    width: touchSize,
    height: touchSize,
    marginVertical: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  ground: { ...StyleSheet.absoluteFill, backgroundColor: colors.semiTransparent },
  layer: { ...StyleSheet.absoluteFill, paddingBottom: sideMargin },
  // Gives way, with the arrow, where the bubble would end below the window.
  above: { flexShrink: 1, overflow: 'hidden' },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    backgroundColor: colors.white,
    transform: [{ rotate: '45deg' }],
  },
  // Reaches into the arrow: between two edges that fall between pixels a line would show.
  bubble: { ...toolTipWidth, marginTop: -1, borderRadius: innerRadius, backgroundColor: colors.white },
});
