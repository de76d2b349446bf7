import { useEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { clipped } from './layers';
import { createListeners } from './listeners';
import { shield, shieldStyle } from './shield';

/** While something new still moves, nobody can aim at it. */
const MOVING_MS = 300;
/** An impatient second tap comes within this time. */
const NEW_MS = 1000;
/** Whoever taps on and on hasn't looked yet. */
const PAUSE_MS = 500;
/** Two taps of a hand that hasn't moved lie no further apart. */
const REACH = 24;

type Tap = { x: number; y: number; at: number };

let lastTap: Tap | undefined;
/** When the app was last busy, with all that is new out of reach. */
let busyUntil = Number.NEGATIVE_INFINITY;

/** Notes where each touch begins, and leaves the touch to others. For a view around all that can be tapped. */
export function noteTap({ nativeEvent }: GestureResponderEvent) {
  lastTap = { x: nativeEvent.pageX, y: nativeEvent.pageY, at: performance.now() };
  return false;
}

/** What comes while the app is busy is new from the moment on at which it can be used. Ends with the returned function. */
export function noteBusy() {
  busyUntil = Number.POSITIVE_INFINITY;
  return () => {
    busyUntil = performance.now();
  };
}

/** How much longer a tap there can be meant for what stood there before. */
function findRest(tap: Tap | undefined) {
  const last = lastTap;
  const isThere = tap && last && Math.hypot(last.x - tap.x, last.y - tap.y) < REACH;
  const pausedAt = isThere ? last.at + PAUSE_MS : 0;
  return Math.min(Math.max(busyUntil + NEW_MS, pausedAt) - performance.now(), NEW_MS);
}

type ShieldProps = { known: Tap | undefined; isStill: boolean };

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
    const expire = () => {
      const rest = findRest(tap);
      if (rest > 0) timers.push(setTimeout(expire, rest));
      else setAge(NEW_MS);
    };
    findSpot();
    const timers = [
      // On a phone the page may still have moved when the spot was first measured.
      setTimeout(findSpot, MOVING_MS),
      setTimeout(() => setAge(age => Math.max(age, MOVING_MS)), MOVING_MS),
      setTimeout(expire, NEW_MS),
    ];
    return () => timers.forEach(clearTimeout);
  }, [tap]);

  if (age === NEW_MS || (age === MOVING_MS && !tap)) return null;
  return (
    <View
      ref={view}
      style={[StyleSheet.absoluteFill, clipped, shieldStyle]}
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
  const [known, setKnown] = useState<Tap>();
  useEffect(() => {
    if (isInUse) return () => setKnown(lastTap);
  }, [isInUse]);
  return isInUse && <Shield known={known} isStill={isStill} />;
}

const windowEnds = createListeners();

/** Holds all of a window above the app's own. */
export function WindowGround({ isInUse = true, children, ...view }: ViewProps & Pick<Props, 'isInUse'>) {
  useEffect(() => {
    if (isInUse) return () => void windowEnds.call();
  }, [isInUse]);
  return (
    <View {...view} onStartShouldSetResponderCapture={noteTap}>
      {children}
      <TapShield isInUse={isInUse} />
    </View>
  );
}

/** For the app's own window, which comes into use again when another one above it ends. */
export function RootShield() {
  const [ends, setEnds] = useState(0);
  useEffect(() => windowEnds.add(() => setEnds(count => count + 1)).remove, []);
  return ends > 0 && <TapShield key={ends} isStill />;
}

const styles = StyleSheet.create({ spot: { position: 'absolute', width: 2 * REACH, height: 2 * REACH } });
