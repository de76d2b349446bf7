/*
 * Shows a loading animation and a message followed by three pulsing dots while a reward is being
 * applied. It has no buttons and blocks the back action, so it ends either by a dismissal from
 * elsewhere or by its own timer.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBlockedBack } from '#/common/hooks/useBlockedBack';
import { DIALOG_NAME_ID, DialogBody, DialogText } from '#/common/modal/dialogParts';
import { VectorAnimation } from '#/common/pictures/VectorAnimation';
import { colors } from '#/foundation/colors';
import { DelayValue } from '#/foundation/constants';
import { pillRadius } from '#/foundation/scale';
import { Loop, type Pose } from '#/platform/loop';
import { dismissModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';

const DOTS = [0, 1, 2];
/**
 * Two steps for each dot keep the poses in ascending order. The loop lasts 6 * 300 = 1800 ms: dot
 * 1 starts to appear at 1/6 (300 ms), is full from 2/6 to 4/6 and is gone at 5/6 (1500 ms). For
 * dot 2 the two full poses meet at 3/6.
 */
const STEPS = DOTS.length * 2;
const STEP_MS = 300;

/** Each dot comes a step after the one before it, and goes a step earlier. */
const comeAndGo = (dot: number): Pose[] => [
  { at: 0, opacity: 0 },
  { at: dot / STEPS, opacity: 0 },
  { at: (dot + 1) / STEPS },
  { at: 1 - (dot + 1) / STEPS },
  { at: 1 - dot / STEPS, opacity: 0 },
  { at: 1, opacity: 0 },
];

const Ellipsis = () => (
  <View style={styles.dots} aria-hidden>
    {DOTS.map(dot => (
      <Loop key={dot} duration={STEPS * STEP_MS} poses={comeAndGo(dot)} style={styles.dot} />
    ))}
  </View>
);

/** Stays until the reward is in the bag or has failed to get there. Some failures say nothing, so it also goes by itself. */
export function RewardsLoadingModal({ content }: { content?: string }) {
  const dispatch = useAppDispatch();
  useBlockedBack();
  useEffect(() => {
    const timer = setTimeout(() => dispatch(dismissModalAction()), DelayValue.FORTY_SECONDS);
    // Without this, the timer of a dialog that has already gone would still dispatch a dismissal,
    // which could hit whatever is open by then.
    return () => clearTimeout(timer);
  }, [dispatch]);
  return (
    <DialogBody style={styles.body}>
      <VectorAnimation name="loading" size={80} />
      <View style={styles.row}>
        <DialogText id={DIALOG_NAME_ID} style={styles.text}>
          {content}
        </DialogText>
        <Ellipsis />
      </View>
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingBottom: 28 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  text: { marginTop: 0 },
  dots: { flexDirection: 'row', gap: 3, marginLeft: 4, marginBottom: 6 },
  dot: { width: 3, height: 3, borderRadius: pillRadius, backgroundColor: colors.charcoal },
});
