import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { clipped } from './layers';
import { shield } from './shield';

/** While something new still moves, nobody can aim at it. */
const MOVING_MS = 300;
/** An impatient second tap comes within this time. */
const NEW_MS = 1000;
/** Two taps of a hand that hasn't moved lie no further apart. */
const REACH = 24;

type Spot = { x: number; y: number };

let lastTap: Spot | undefined;

/** Notes where each touch begins, and leaves the touch to others. For a view around all that can be tapped. */
export function noteTap({ nativeEvent }: GestureResponderEvent) {
  lastTap = { x: nativeEvent.pageX, y: nativeEvent.pageY };
  return false;
}

type ShieldProps = { known: Spot | undefined; isStill: boolean };

function Shield({ known, isStill }: ShieldProps) {
  const view = useRef<View>(null);
  // Nobody has tapped since this was last in use, so the last tap was meant for it.
  const [tap] = useState(lastTap === known ? undefined : lastTap);
  const [spot, setSpot] = useState<ViewStyle>();
  const [age, setAge] = useState(isStill ? MOVING_MS : 0);

  useEffect(() => {
    const findSpot = () =>
      tap &&
      view.current?.measure((_x, _y, _width, _height, left, top) =>
        setSpot({ left: tap.x - left - REACH, top: tap.y - top - REACH }),
      );
    findSpot();
    const timers = [
      // On a phone the page may still have moved when the spot was first measured.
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
  /** It comes without moving, so only the spot of the last tap is covered from the start. */
  isStill?: boolean;
};

/**
 * Covers what has just come into use, since a second tap was meant for what stood there before: whoever taps "Next" twice would
 * place the order. At first it covers everything, then only the spot of the last tap.
 */
export function TapShield({ isInUse = true, isStill = false }: Props) {
  const [known, setKnown] = useState<Spot>();
  useEffect(() => {
    if (isInUse) return () => setKnown(lastTap);
  }, [isInUse]);
  return isInUse && <Shield known={known} isStill={isStill} />;
}

const styles = StyleSheet.create({ spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
