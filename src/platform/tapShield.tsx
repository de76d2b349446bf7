import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { clipped } from './layers';
import { shield } from './shield';

/** Nobody can aim at what comes while it moves. */
const MOVING_MS = 300;
/** Whoever taps again out of impatience does it by then. */
const NEW_MS = 1000;
/** Two taps of an unmoved hand are no further apart. */
const REACH = 24;

type Spot = { x: number; y: number };

let lastTap: Spot | undefined;

/** For a view around all that can be tapped. It hears of each touch first, and leaves it to the others. */
export function noteTap({ nativeEvent }: GestureResponderEvent) {
  lastTap = { x: nativeEvent.pageX, y: nativeEvent.pageY };
  return false;
}

type ShieldProps = { known: Spot | undefined; isStill: boolean };

function Shield({ known, isStill }: ShieldProps) {
  const view = useRef<View>(null);
  // What comes back before anybody has tapped again is what was tapped.
  const [tap] = useState(lastTap === known ? undefined : lastTap);
  const [spot, setSpot] = useState<ViewStyle>();
  const [age, setAge] = useState(isStill ? MOVING_MS : 0);

  useEffect(() => {
    const findSpot = () =>
      view.current?.measure(
        (_x, _y, _width, _height, left, top) =>
          tap && setSpot({ left: tap.x - left - REACH, top: tap.y - top - REACH }),
      );
    findSpot();
    const timers = [
      // On a phone it may have come with a page that still moved.
      setTimeout(findSpot, MOVING_MS),
      setTimeout(() => setAge(MOVING_MS), MOVING_MS),
      setTimeout(() => setAge(NEW_MS), NEW_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, [tap]);

  if (age === NEW_MS || (age === MOVING_MS && !tap)) return null;
  return (
    <View
      ref={view}
      style={[StyleSheet.absoluteFill, clipped]}
      pointerEvents={age === MOVING_MS && spot ? 'box-none' : 'auto'}
      {...shield(() => setAge(NEW_MS))}
    >
      {spot && <View style={[styles.spot, spot]} />}
    </View>
  );
}

type Props = {
  isInUse?: boolean;
  /** It doesn't move, and everything but that spot can be used at once. */
  isStill?: boolean;
};

/**
 * Lies over what has just come into use: a second tap was meant for what stood there before. At first it covers all, and
 * then only the spot of the last tap. Without it, whoever taps "Next" twice places the order.
 */
export function TapShield({ isInUse = true, isStill = false }: Props) {
  const [known, setKnown] = useState<Spot>();
  useEffect(() => {
    if (isInUse) return () => setKnown(lastTap);
  }, [isInUse]);
  return isInUse && <Shield known={known} isStill={isStill} />;
}

const styles = StyleSheet.create({ spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
